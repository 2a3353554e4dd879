using Core.Setup;

namespace Core.Items;

/// <summary>Tells the start when items can be loaded by the GUIDs that saved files hold: as soon as the content is there.</summary>
[Setup(Grant = [SetupID.Items], Dependency = [SetupID.Addressable])]
public sealed class ItemLoader : ISetupable
{
    public Flow<bool> Setup() => Flow.FromResult(true);
}
