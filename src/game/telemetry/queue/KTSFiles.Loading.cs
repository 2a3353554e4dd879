using Core.Common;
using Core.JsonCore;

namespace Core.Analytics;

internal sealed partial class KTSFiles
{
    public KTSObject LoadObject()
    {
        try
        {
            if (Persistence.LoadUnsafe(KTS_OBJECT) is { } text && Json.Deserialize<KTSObject>(text) is { } known)
            {
                return known;
            }
        }
        catch (Exception error)
        {
            Log.Info($"[KTS] Service: {KTS_OBJECT} can't be read and begins anew: {error.Message}");
        }

        return new KTSObject { GlobalSeed = KTSObject.NewSeed() };
    }

    /// <summary>All lines, the oldest first. A file that can't be read is passed over.</summary>
    public List<string> LoadLines()
    {
        var lines = new List<string>();
        for (var i = BATCH_COUNT - 1; i >= 0; i--)
        {
            try
            {
                // A process that ended while it wrote leaves half a line behind the last line break.
                string[] parts = Persistence.LoadUnsafe(Name(i))?.Split('\n') ?? [""];
                lines.AddRange(parts[..^1]);
                (_newestCount, _newestIsTorn) = (parts.Length - 1, parts[^1] != "");
            }
            catch (Exception error)
            {
                Log.Info($"[KTS] Service: load cache exception ({error.GetType()}) - {error.Message}");
                (_newestCount, _newestIsTorn) = (BATCH_SIZE, false);
            }
        }

        return lines;
    }
}
