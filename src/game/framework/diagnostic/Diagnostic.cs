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
}
