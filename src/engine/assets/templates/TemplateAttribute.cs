namespace Engine.Assets;

/// <summary>
/// Makes a class loadable under an address: a class with a method <c>static SceneObject Build()</c>, or a
/// <see cref="SceneTemplate"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TemplateAttribute(string address) : Attribute
{
    /// <summary>The whole address, such as "Assets/GameAssets/UI/SettingsWindow".</summary>
    public string Address { get; } = address;
}
