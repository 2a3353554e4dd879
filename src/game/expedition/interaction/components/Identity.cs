using Engine.Drawing;
using Game.Location;
using Game.TamselECS;
using KeyOfText = Core.Localization.LocalizationKeyAttribute;

namespace Game.Expedition.Features.Base;

/// <summary>The way from an entity of the systems to the object on the map, which has the same number.</summary>
public sealed class EntityLink(int instanceId) : IComponent
{
    public int InstanceId { get; } = instanceId;
}

/// <summary>The cell on which the object stood when it came.</summary>
public sealed class Position(AxialPosition value) : IComponent
{
    public AxialPosition Value { get; } = value;
}

/// <summary>The object's name.</summary>
public sealed class LocalizationKey : IComponent
{
    [KeyOfText]
    private readonly string _key = "";

    public string Key => _key;
}

/// <summary>Notes what the object looks like in a list; no system asks.</summary>
public sealed class EntityIcon : IComponent
{
    public Picture? Sprite { get; init; }
}

/// <summary>The entity leaves the systems at the end of the frame.</summary>
[Cleanup(CleanupMode.Entity)]
public sealed class ToDelete : IComponent;
