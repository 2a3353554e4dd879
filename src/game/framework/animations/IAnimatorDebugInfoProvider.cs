namespace Core.Common.Animations;

/// <summary>Adds a word of its own to what <see cref="DebugStateBehaviour"/> logs.</summary>
public interface IAnimatorDebugInfoProvider
{
    string DebugInfo { get; }
}
