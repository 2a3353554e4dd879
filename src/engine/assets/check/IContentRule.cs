namespace Engine.Assets;

/// <summary>
/// Something that must hold for all content, such as "every text exists in every language". <see cref="ContentCheck"/>
/// finds the classes by itself and makes each without arguments.
/// </summary>
public interface IContentRule
{
    /// <summary>Looks at the content and reports what breaks the rule.</summary>
    void Check(ContentCheck content);
}
