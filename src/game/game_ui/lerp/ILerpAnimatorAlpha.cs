namespace Game.Lerp;

/// <summary>Takes the opacity of a motion that its object makes.</summary>
public interface ILerpAnimatorAlpha
{
    void SetAlpha(float value);
}
