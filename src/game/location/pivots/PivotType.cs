namespace Game.Location;

/// <summary>What a named point of an object on the map is for.</summary>
public enum PivotType
{
    Top = 0,
    Middle = 1,
    VfxTarget = 2,
    PopupTarget = 3,
    Hint = 6,
    Timer = 7,
    BottomRight = 10,
}
