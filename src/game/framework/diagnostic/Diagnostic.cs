/*
 * Passes tags to Application.Current, those of a dictionary one by one, and sets four of its own
 * about the device and the build when the container injects it.
 */
using Core.Common;
using Engine.Platform;

namespace Core.Diagnostic;

/// <summary>Hands the facts to the crash report of the running program.</summary>
public sealed class Diagnostic : IDiagnostic
{
    public void SetTag(string tag, string value) => Application.Current.SetTag(tag, value);

    public void SetTags(IReadOnlyDictionary<string, string> tags)
    {
        foreach (var (tag, value) in tags)
        {
            SetTag(tag, value);
        }
    }

    [Inject]
    private void Initialize()
    {
        SetTag("MVendorID", Device.VendorID);
        SetTag("MPlatform", Device.Platform);
        SetTag("MBuildType", Constants.BuildType.ToString());
        SetTag("MVersion", Device.Version);
    }
}
