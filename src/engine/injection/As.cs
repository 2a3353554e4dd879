namespace Engine.Injection;

/// <summary>Under which types a service can be asked for.</summary>
[Flags]
public enum As
{
    /// <summary>Its own class.</summary>
    Self = 1,

    /// <summary>Every interface that it implements.</summary>
    Interfaces = 2,

    /// <summary>Its own class and every interface.</summary>
    SelfAndInterfaces = Self | Interfaces,

    /// <summary>The class from which it derives directly.</summary>
    Base = 4,
}
