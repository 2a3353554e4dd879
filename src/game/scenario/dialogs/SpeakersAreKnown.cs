using Engine.Assets;
using Game.Characters;

namespace Dialogs;

/// <summary>
/// Finds lines that nobody speaks, or somebody without a portrait of their own: players would see the first of all characters, or
/// another mood.
/// </summary>
public sealed class SpeakersAreKnown : IContentRule
{
    public void Check(ContentCheck content)
    {
        var characters = new CharacterManager();
        foreach (var (database, _) in content.Find<CharacterDatabase>())
        {
            characters.Register(database);
        }

        var places = content.Find<IDialogEntry>().ToLookup(found => found.Value, found => found.Place);
        foreach (var (dialog, _) in content.Find<Dialog>())
        {
            var present = new Dictionary<int, string>();
            foreach (var entry in dialog.Entries)
            {
                foreach (var fault in Follow(entry, present, characters))
                {
                    content.Fail(places[entry].First(), fault);
                }
            }
        }
    }

    /// <summary>Lets people come, go and speak as the window does.</summary>
    private static IEnumerable<string> Follow(IDialogEntry entry, Dictionary<int, string> present, CharacterManager characters)
    {
        if (entry is DialogEntry.Speech speech)
        {
            if (!present.TryGetValue(speech.Index, out var speaker))
            {
                yield return $"nobody stands in place {speech.Index}, where this is said";
            }
            else if (!string.IsNullOrEmpty(speech.State) && characters.Find(speaker, speech.State) is null)
            {
                yield return $"there is no portrait of '{speaker}' for '{speech.State}'";
            }
        }
        else if (entry is DialogEntry.Speaker arrival)
        {
            if (arrival.Reset)
            {
                present.Clear();
            }

            foreach (var state in arrival.States)
            {
                present[state.Index] = state.Name;
                if (characters.Find(state.Name, state.State) is null)
                {
                    yield return $"there is no portrait of '{state.Name}' for '{state.State}'";
                }
            }
        }
    }
}
