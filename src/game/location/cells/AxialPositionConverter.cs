using System.Globalization;
using Newtonsoft.Json;
using TextConverter = Core.JsonCore.Converters.JsonConverter<Game.Location.AxialPosition>;

namespace Game.Location;

/// <summary>A cell as the text "3;-2". Without it a cell is saved as an object with X and Y.</summary>
public sealed class AxialPositionConverter : TextConverter
{
    protected override void Serialize(AxialPosition value, JsonWriter writer, JsonSerializer serializer) =>
        writer.WriteValue(string.Create(CultureInfo.InvariantCulture, $"{value.X};{value.Y}"));

    protected override AxialPosition Deserialize(string text)
    {
        var parts = text.Split(';');
        return new AxialPosition(
            int.Parse(parts[0], CultureInfo.InvariantCulture),
            int.Parse(parts[1], CultureInfo.InvariantCulture));
    }
}
