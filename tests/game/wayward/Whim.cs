/// <summary>What somebody may feel like who isn't in the mood for the story.</summary>
internal enum Whim
{
    /// <summary>Goes on with the story, but opens something in the moment before the game itself would show something.</summary>
    Meddle,

    Sail,
    Wander,
    Work,
    Merge,
    ThrowAway,
    EmptyBaskets,
    GiveOrders,
    Craft,
    Improve,
    LookAround,
    Sleep,
    Resize,

    /// <summary>Plays without any sense.</summary>
    Fumble,

    /// <summary>The game is killed, also in the midst of lessons.</summary>
    Die,
}
