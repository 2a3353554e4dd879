/*
 * Holds a key with its parameters and writes their localized text into a label. New keys, new
 * parameters and the injection all end in Localize, which does nothing until key, manager and
 * label are there; a key given before the injection is therefore shown by Follow. The module is
 * registered with the manager from its injection until it is destroyed.
 */
using Core.Localization;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Keeps a label in the player's language.</summary>
public sealed class LocalizationModule : Component, ILocalizable
{
    private IReadOnlyList<object?> _parameters = [];

    /// <summary>The label; the one beside it, unless another is given.</summary>
    public Label? Target { get; set; }

    public string? Key { get; private set; }

    /// <summary>What else is to happen after each localization.</summary>
    public Action? OnLocalized { get; set; }

    [Inject(Optional = true)]
    private ILocalizationManager? LocalizationManager { get; set; }

    public void UpdateKey(LocalizationText text) => UpdateKey(text.Key, text.Parameters);

    public void UpdateKey(string? key, IReadOnlyList<object?>? parameters = null)
    {
        // Must be set before UpdateParameters, which localizes at once and would otherwise write
        // the text of the previous key.
        Key = key;
        UpdateParameters(parameters);
    }

    public void UpdateParameters(IReadOnlyList<object?>? parameters)
    {
        // Null empties the list, so a key given without parameters doesn't inherit those of the
        // key before it.
        _parameters = parameters ?? [];
        Localize();
    }

    public void Localize()
    {
        if (!string.IsNullOrEmpty(Key) && LocalizationManager is not null && FindTarget() is { } target)
        {
            target.Text = LocalizationManager.Localize(Key, _parameters);
            OnLocalized?.Invoke();
        }
    }

    /// <summary>Shows nothing until the next key.</summary>
    public void Clear()
    {
        Key = null;
        if (FindTarget() is { } target)
        {
            target.Text = "";
        }
    }

    protected override void OnDestroy() => LocalizationManager?.RemoveLocalizable(this);

    private Label? FindTarget() => Target ??= SceneObject?.Get<Label>();

    [Inject]
    private void Follow()
    {
        LocalizationManager?.AddLocalizable(this);
        Localize();
    }
}
