using Core.Common.Extensions;
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Fades sprites, texts and the groups below as one.</summary>
public sealed class AlphaGroup : Component, ILateUpdate
{
    private readonly List<AlphaGroup> _children = [];
    private AlphaGroup? _parent;
    private float _alpha;
    private Tween? _alphaAnimation;

    public List<SpriteRenderer> SpriteRenderers { get; } = [];

    public List<Label> Texts { get; } = [];

    /// <summary>Takes in all sprites and texts below at the beginning.</summary>
    public bool AutoValidate { get; set; } = true;

    /// <summary>Sets the opacity in every frame, since somebody else changes it too.</summary>
    public bool UpdateEveryFrame { get; set; }

    /// <summary>Follows the nearest group above.</summary>
    public bool SyncWithParent { get; set; }

    /// <summary>This group's opacity by that of the group above.</summary>
    public Curve ParentAlpha { get; set; } = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    public Easing AlphaAnimationEasing { get; set; } = Ease.InOutCubic;

    /// <summary>The opacity to show from the end of this frame on.</summary>
    public float Alpha { get; set; } = 1;

    public void SetAlpha(float value)
    {
        Alpha = _alpha = value;
        SpriteRenderers.ForEach(sprite => Fade(sprite, value));
        Texts.ForEach(text => Fade(text, value));
        foreach (var child in _children.ToArray())
        {
            child.SetAlpha(child.ParentAlpha.Evaluate(value));
        }
    }

    public void AnimateAlpha(float from, float to, float duration)
    {
        SetAlpha(from);
        _alphaAnimation?.Kill();
        _alphaAnimation = Tween.Value(from, to, duration, SetAlpha).With(AlphaAnimationEasing).LiveWith(this);
    }

    void ILateUpdate.LateUpdate()
    {
        if (UpdateEveryFrame || Alpha != _alpha)
        {
            SetAlpha(Alpha);
        }
    }

    protected override void OnCreate()
    {
        if (AutoValidate)
        {
            SceneObject.GetAllInChildren(SpriteRenderers, includeInactive: true);
            SceneObject.GetAllInChildren(Texts, includeInactive: true);
        }
    }

    protected override void OnEnable()
    {
        if (SyncWithParent && Transform.Parent?.SceneObject.GetInParents<AlphaGroup>() is { } parent)
        {
            _parent = parent;
            parent._children.Add(this);
            SetAlpha(parent.Alpha);
        }
    }

    protected override void OnDisable()
    {
        _parent?._children.Remove(this);
        _parent = null;
    }

    private static void Fade<T>(T graphic, float alpha)
        where T : Component, IHasColor
    {
        if (graphic.IsAlive())
        {
            graphic.SetFade(alpha);
        }
    }
}
