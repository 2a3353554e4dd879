namespace Game.Location.CameraControl;

/// <summary>
/// A range whose ends give way: at rest a value lies between the soft ends, pulled by a hand it gets ever slower towards
/// the hard ones and never reaches them. Where there is no room at all, everything is held in the middle.
/// </summary>
internal readonly record struct ElasticRange
{
    private readonly float _hardMin;
    private readonly float _softMin;
    private readonly float _softMax;
    private readonly float _hardMax;

    public ElasticRange(float min, float max, float minPadding, float maxPadding)
    {
        var middle = (min + max) / 2;
        _hardMin = Math.Min(min, middle);
        _hardMax = Math.Max(max, middle);
        _softMin = Math.Min(_hardMin + minPadding, middle);
        _softMax = Math.Max(_hardMax - maxPadding, middle);
    }

    /// <summary>The nearest value at which it can rest.</summary>
    public float Clamp(float value) => Math.Clamp(value, _softMin, _softMax);

    /// <summary>Where a value comes to lie that a hand pulls.</summary>
    public float SoftClamp(float value) =>
        value < _softMin ? _softMin - Give(_softMin - value, _softMin - _hardMin)
        : value > _softMax ? _softMax + Give(value - _softMax, _hardMax - _softMax)
        : value;

    /// <summary>What a hand must have pulled to bring a value here; the opposite of <see cref="SoftClamp"/>.</summary>
    public float Unclamp(float value) =>
        value < _softMin ? _softMin - Pull(_softMin - value, _softMin - _hardMin)
        : value > _softMax ? _softMax + Pull(value - _softMax, _hardMax - _softMax)
        : value;

    private static float Give(float pull, float room) => room * pull / (room + pull);

    private static float Pull(float give, float room) => room == 0 ? 0 : room * give / Math.Max(room - give, room / 100);
}
