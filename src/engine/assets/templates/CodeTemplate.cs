/*
 * Wraps a class's static, parameterless Build method as an ITemplate: Of looks it up once by
 * reflection, and later builds call it through a delegate.
 */
using System.Reflection;
using Engine.Scenes;

namespace Engine.Assets;

/// <summary>A template written as a static method.</summary>
internal sealed class CodeTemplate(Func<SceneObject> build) : ITemplate
{
    public SceneObject Build() => build();

    public static CodeTemplate Of(Type type)
    {
        const BindingFlags Anywhere = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        var method = type.GetMethod(nameof(Build), Anywhere, [])
            ?? throw new MissingMethodException($"{type} is a template, so it needs 'static SceneObject Build()'.");
        // A Build that doesn't return a SceneObject fails here with an ArgumentException, before
        // anything is built.
        return new CodeTemplate(method.CreateDelegate<Func<SceneObject>>());
    }
}
