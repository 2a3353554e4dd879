using Engine.Assets;

namespace Core.Build;

/// <summary>The names of this build. The build writes them into the config "BuildConstants".</summary>
public sealed class BuildConstants : ConfigAsset
{
    private static readonly Lazy<BuildConstants> INSTANCE =
        new(() => AssetStore.Current.LoadResource<BuildConstants>(nameof(BuildConstants)) ?? new BuildConstants());

    private readonly string _applicationID = "";
    private readonly string _applicationVersion = "";
    private readonly int _bundleVersionCode;

    /// <summary>The name by which stores know this application.</summary>
    public static string ApplicationID => INSTANCE.Value._applicationID;

    public static string ApplicationVersion => string.IsNullOrEmpty(INSTANCE.Value._applicationVersion)
        ? Common.Device.Version
        : INSTANCE.Value._applicationVersion;

    public static int BundleVersionCode => INSTANCE.Value._bundleVersionCode;
}
