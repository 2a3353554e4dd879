using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>
/// A model that moves. Its <see cref="Animator"/> has a state for each of the model's animations, which begins when the
/// parameter "animation" becomes its number in the file, from 0.
/// </summary>
public sealed class PosedModel : Component
{
    private const float Blend = 0.15f;

    private readonly Vector3[] _points;
    private readonly Vector3[] _before;
    private ModelAnimation? _animation;
    private double _blendEnd;

    private PosedModel(Model model, Animator animator)
    {
        (Model, Animator) = (model, animator);
        (_points, _before) = (new Vector3[model.PointCount], new Vector3[model.PointCount]);
    }

    /// <summary>What is seen. Its object turns it around its foot.</summary>
    public Model Model { get; }

    /// <summary>Decides what it does.</summary>
    public Animator Animator { get; }

    /// <summary>Where its points are now.</summary>
    public ReadOnlySpan<Vector3> Pose
    {
        get
        {
            var state = Animator.Current();
            var animation = Find(state.Name);
            if (animation != _animation)
            {
                _blendEnd = _animation is null ? 0 : Clock.Current.Time + Blend;
                _animation = animation;
                _points.CopyTo(_before, 0);
            }

            animation.Pose(state.NormalizedTime - MathF.Floor(state.NormalizedTime), _points);
            var left = (float)(_blendEnd - Clock.Current.Time) / Blend;
            for (var i = 0; left > 0 && i < _points.Length; i++)
            {
                _points[i] = Vector3.Lerp(_points[i], _before[i], left);
            }

            return _points;
        }
    }

    /// <summary>Puts a model on an object of its own.</summary>
    public static PosedModel Create(string name, Model model)
    {
        var body = new SceneObject(name);
        var animator = body.Add<Animator>();
        for (var i = 0; i < model.Animations.Count; i++)
        {
            var animation = model.Animations[i];
            animator.State(animation.Name, animation.Length, loop: true).On("animation", i);
        }

        return body.Add(new PosedModel(model, animator));
    }

    private ModelAnimation Find(string name)
    {
        for (var i = 0; i < Model.Animations.Count; i++)
        {
            if (Model.Animations[i].Name == name)
            {
                return Model.Animations[i];
            }
        }

        return Model.Animations[0];
    }
}
