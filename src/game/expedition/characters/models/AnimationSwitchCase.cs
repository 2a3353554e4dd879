using Engine.Assets;

namespace Game.Characters3D.Behavior;

public enum CharacterAnimationState
{
    Idle = 0,
    IdleEmotion = 1,
    Walk = 2,
    Run = 3,
    Action = 4,
}

/// <summary>What an animator is told when somebody begins to do something; one of several, by chance.</summary>
public sealed class AnimationSwitchCase
{
    private readonly CharacterAnimationState _animState;
    [Needed]
    private readonly List<IAnimParam> _animParam = [];

    public CharacterAnimationState AnimState => _animState;

    public IReadOnlyList<IAnimParam> AnimParam => _animParam;
}
