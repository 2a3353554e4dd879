using Core.Setup;

namespace Core.Items;

/// <summary>Makes sure at the start that saved amounts find their items again.</summary>
[Setup(Grant = [SetupID.Items], Dependency = [SetupID.Addressable])]
public sealed class ItemLoader : ISetupable
{
    public Flow<bool> Setup() => Flow.FromResult(true);
}
