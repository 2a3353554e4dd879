using Engine.Ui;

namespace Core.UI.ModuleInjection;

/// <summary>Slots for the templates of views.</summary>
public static class ModuleBuilder
{
    /// <summary>Makes the element a slot of the nearest injector around it.</summary>
    public static Ui ModuleRoot(this Ui element, string id)
    {
        var injector = element.Element.GetInParents<UIModuleInjector>()
            ?? throw new InvalidOperationException($"No {nameof(UIModuleInjector)} lies around the slot {id}.");
        var root = element.Add<UIModuleRoot>();
        root.ID = id;
        injector.Roots.Add(root);
        return element;
    }
}
