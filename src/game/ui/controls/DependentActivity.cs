namespace Core.UI.Components;

/// <summary>Switches other objects together with its own, or the opposite way.</summary>
public sealed class DependentActivity : Component
{
    public List<SceneObject> Targets { get; } = [];

    public bool Invert { get; set; }

    public void Show() => SetActive(!Invert);

    public void Hide() => SetActive(Invert);

    protected override void OnEnable() => Show();

    protected override void OnDisable() => Hide();

    private void SetActive(bool active) => Targets.ForEach(target => target.OrNull()?.SetActive(active));
}
