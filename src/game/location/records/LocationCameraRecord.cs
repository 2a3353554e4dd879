using System.Numerics;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Location.CameraControl;

public sealed class LocationCameraRecord : ProfileRecord
{
    [JsonProperty("Position")]
    private FloatPosition _position;

    [JsonProperty("Zoom")]
    private float _zoom;

    public Vector2 Position
    {
        get => _position;
        set => Set(ref _position, value);
    }

    /// <summary>Half the height of what the camera sees.</summary>
    public float Zoom
    {
        get => _zoom;
        set => Set(ref _zoom, value);
    }

    /// <summary>Remembers the view without asking for a save; another change will take it along.</summary>
    public void Update(Vector2 position, float zoom)
    {
        _position = position;
        _zoom = zoom;
    }
}
