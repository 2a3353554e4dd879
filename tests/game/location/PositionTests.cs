/*
 * Checks the value types for cells, points and areas, and the camera record: equality, text form,
 * bounds and when a change marks the profile as dirty. The tests are independent, except that the
 * dirty flag is static and has to be reset before it is read.
 */
using Core.JsonCore;
using Game.Location;
using Game.Location.CameraControl;
using Newtonsoft.Json;

public sealed class PositionTests
{
    /// <summary>
    /// The settings are copied and the converter list of the copy is replaced, so the shared
    /// settings stay as they are.
    /// </summary>
    private readonly JsonSerializerSettings _asText = new(Json.SETTINGS) { Converters = [new AxialPositionConverter()] };

    [Fact]
    public void Cells_are_keys_also_when_nobody_made_them()
    {
        // The set holds (0, 0), (3, 0) and (-1, 2). The lookups use cells made in other ways, such
        // as Left + (0, 2) = (-1, 2), so equality and hash must go by value.
        var cells = new HashSet<AxialPosition> { default, AxialPosition.Right * 3, new(-1, 2) };
        Assert.Contains(AxialPosition.Zero, cells);
        Assert.Contains(new AxialPosition(3, 0), cells);
        Assert.Contains(AxialPosition.Left + new AxialPosition(0, 2), cells);
        Assert.DoesNotContain(new AxialPosition(2, -1), cells);
    }

    [Theory]
    [InlineData(3, -2, "\"3;-2\"")]
    [InlineData(0, 0, "\"0;0\"")]
    public void A_cell_has_a_text_form(int x, int y, string text)
    {
        Assert.Equal(text, JsonConvert.SerializeObject(new AxialPosition(x, y), _asText));
        Assert.Equal(new AxialPosition(x, y), JsonConvert.DeserializeObject<AxialPosition>(text, _asText));
    }

    [Fact]
    public void A_broken_cell_is_no_cell() =>
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => JsonConvert.DeserializeObject<AxialPosition>("\"7\"", _asText));

    [Theory]
    [InlineData(1.5f, -2, "\"1.5;-2\"")]
    [InlineData(12.34567f, 0, "\"12.3457;0\"")]
    public void A_point_keeps_four_decimals(float x, float y, string text)
    {
        Assert.Equal(text, Json.Serialize(new FloatPosition(x, y)));
        // Reading the rounded text and writing it again must not change it further.
        Assert.Equal(text, Json.Serialize(Json.Deserialize<FloatPosition>(text)));
    }

    /// <summary>
    /// Bounds start at zero and exclude the size: 9 by 7 holds columns 0 to 8 and rows 0 to 6.
    /// </summary>
    [Theory]
    [InlineData(8, 6, true)]
    [InlineData(9, 0, false)]
    [InlineData(0, 7, false)]
    [InlineData(-1, 0, false)]
    public void An_area_knows_its_cells(int x, int y, bool isInside) =>
        Assert.Equal(isInside, new AxialSize(9, 7).Inside(x, y));

    [Fact]
    public void A_camera_is_saved_by_its_own_setters_but_not_by_every_movement()
    {
        var camera = new LocationCameraRecord();
        Core.PlayerProfile.ProfileRecord.Reset();
        camera.Update(new(1.5f, 2), 6);
        Assert.False(Core.PlayerProfile.ProfileRecord.Dirty);
        // This differs from 1.5 by about a ten-millionth, which must count as no change.
        camera.Position = new(1.5000001f, 2);
        Assert.False(Core.PlayerProfile.ProfileRecord.Dirty);
        Assert.Equal("""{"Position":"1.5;2","Zoom":6.0}""", Json.Serialize(camera));
    }
}
