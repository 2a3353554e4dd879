using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Files;

/// <summary>
/// Small settings of this device, such as the language: texts and whole numbers by name. A change is on the disk when
/// the call returns.
/// </summary>
public sealed class Preferences
{
    private const string FileName = "preferences.json";

    private static Preferences? s_current;

    private readonly string _path;
    private readonly JObject _values;

    /// <summary>Reads the preferences that a file holds; a missing file holds none.</summary>
    public Preferences(string path)
    {
        _path = path;
        _values = Read(path);
    }

    /// <summary>The preferences of the open <see cref="DataFolder"/>.</summary>
    public static Preferences Current
    {
        get
        {
            var path = DataFolder.File(FileName);
            return s_current?._path == path ? s_current : s_current = new Preferences(path);
        }
    }

    /// <summary>Whether there is a value of this name.</summary>
    public bool Has(string key) => _values.ContainsKey(key);

    /// <summary>The text of this name; the fallback when there is none.</summary>
    public string? GetText(string key, string? fallback = null) =>
        _values[key] is { Type: JTokenType.String } value ? (string?)value : fallback;

    /// <summary>The number of this name; the fallback when there is none.</summary>
    public int GetInt(string key, int fallback = 0) =>
        _values[key] is JValue { Value: long and >= int.MinValue and <= int.MaxValue and var value } ? (int)value : fallback;

    /// <summary>Keeps a text.</summary>
    public void Set(string key, string value) => Store(key, value);

    /// <summary>Keeps a number.</summary>
    public void Set(string key, int value) => Store(key, value);

    /// <summary>Forgets the value of this name, if there is one.</summary>
    public void Delete(string key)
    {
        if (_values.Remove(key))
        {
            Save();
        }
    }

    private static JObject Read(string path)
    {
        try
        {
            return SafeFile.ReadText(path) is { } text ? JObject.Parse(text) : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences can't be read, and the game goes on without them. {error.Message}");
            return [];
        }
        catch (JsonException error)
        {
            SafeFile.Move(path, path + ".damaged");
            Log.Warning($"The preferences can't be read and start anew; the old ones lie in {path}.damaged. {error.Message}");
            return [];
        }
    }

    private void Store(string key, JToken value)
    {
        if (!JToken.DeepEquals(_values[key], value))
        {
            _values[key] = value;
            Save();
        }
    }

    // The game goes on with the new value even when the disk is full; the player only loses it at the next start.
    private void Save()
    {
        try
        {
            SafeFile.Write(_path, _values.ToString(Formatting.Indented));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Exception(error, $"The preferences can't be saved: {error.Message}");
        }
    }
}
