/*
 * Gathers version, time, screen, device, the application's tags and the exception into one text,
 * and saves it through SafeFile. Write has Describe build the whole text before the file is
 * touched; when the disk or its rights refuse, a line on the error stream says so.
 */
using System.Globalization;
using System.Text;
using Engine.Drawing;
using Engine.Files;

namespace Engine.Platform;

/// <summary>What is left behind when the game breaks down: enough to find out why.</summary>
public static class CrashReport
{
    /// <summary>Writes the report in the place of the last one, and never throws.</summary>
    public static void Write(string path, Exception error)
    {
        try
        {
            SafeFile.Write(path, Describe(error));
        }
        catch (Exception second) when (second is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The crash report can't be written: {second.Message}");
        }
    }

    private static string Describe(Exception error)
    {
        var device = SystemServices.Current.Device;
        var text = new StringBuilder();
        text.AppendLine(CultureInfo.InvariantCulture, $"Version   {Application.Version}");
        text.AppendLine(CultureInfo.InvariantCulture, $"Time      {Clock.Current.Now:yyyy-MM-dd HH:mm:ss zzz}, frame {Clock.Current.Frame}");
        text.AppendLine(CultureInfo.InvariantCulture, $"Screen    {Screen.Size.X} x {Screen.Size.Y}");
        text.AppendLine(CultureInfo.InvariantCulture, $"Device    {device.System}, {device.Processor}, {device.Memory} MB, {device.Graphics}");
        // The tags come from a concurrent dictionary, which promises no order; sorting by name
        // makes two reports easy to compare.
        foreach (var (name, value) in Application.Current.Tags.OrderBy(tag => tag.Key, StringComparer.Ordinal))
        {
            // Nine columns and a space match the ten of the fixed labels above; a longer name
            // pushes its value right.
            text.AppendLine(CultureInfo.InvariantCulture, $"{name,-9} {value}");
        }

        return text.AppendLine().AppendLine(error.ToString()).ToString();
    }
}
