using Core.Common.Addressable;
using Core.Common.Components;
using Engine.Assets;
using Newtonsoft.Json;

namespace Game.Tutorial;

[JsonConverter(typeof(JsonConverterAssetReference<TutorialScriptReference, TutorialScriptDescriptor>))]
public sealed class TutorialScriptReference(string guid) : AssetReference<TutorialScriptDescriptor>(guid);

/// <summary>A tutorial that is written in code.</summary>
public sealed class TutorialScriptDescriptor : AddressableConfigAsset<TutorialScriptReference>
{
    [Needed]
    private readonly TutorialScriptConfig? _config;

    public TutorialScriptConfig? Config => _config;
}

/// <summary>What designers say about a script. Each script has a class of these.</summary>
public abstract class TutorialScriptConfig
{
    /// <summary>The class of the script.</summary>
    public abstract Type ScriptType { get; }
}
