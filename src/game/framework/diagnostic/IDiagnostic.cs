namespace Core.Diagnostic;

/// <summary>Facts that a crash report should name.</summary>
public interface IDiagnostic
{
    /// <summary>Notes a fact, in the place of the last one of that name.</summary>
    void SetTag(string tag, string value);

    void SetTags(IReadOnlyDictionary<string, string> tags);
}
