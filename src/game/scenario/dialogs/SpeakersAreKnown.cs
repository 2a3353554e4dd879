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

        foreach (var (dialog, _) in content.Find<Dialog>())
        {
            Follow(content, dialog, characters);
        }
    }

    /// <summary>Lets people come, go and speak as the window does.</summary>
    private static void Follow(ContentCheck content, Dialog dialog, CharacterManager characters)
    {
        var present = new Dictionary<int, string>();
        foreach (var (entry, place) in content.FindWithin<IDialogEntry>(dialog))
        {
            if (entry is DialogEntry.Speaker arrival)
            {
                Change(present, arrival);
            }

            // Where nobody stands at all, somebody tells the story, who has no face.
            if (entry is DialogEntry.Speech { Index: var index, State: var face }
                && !present.ContainsKey(index) && (present.Count > 0 || !string.IsNullOrEmpty(face)))
            {
                content.Fail(place, $"nobody stands in place {index}, where this is said");
            }

            foreach (var (name, state) in FindFaces(present, entry).Where(face => characters.Find(face.Name, face.State) is null))
            {
                content.Fail(place, $"there is no portrait of '{name}' for '{state}'");
            }
        }
    }

    private static void Change(Dictionary<int, string> present, DialogEntry.Speaker arrival)
    {
        if (arrival.Reset)
        {
            present.Clear();
        }

        foreach (var state in arrival.States)
        {
            present.Remove(state.Index);
            if (state.RuntimeKeyIsValid)
            {
                present.Add(state.Index, state.Name);
            }
        }
    }

    private static IEnumerable<(string Name, string State)> FindFaces(Dictionary<int, string> present, IDialogEntry entry) => entry switch
    {
        DialogEntry.Speaker arrival => arrival.States.Where(state => state.RuntimeKeyIsValid).Select(state => (state.Name, state.State)),
        DialogEntry.Speech { State: { Length: > 0 } state } speech when present.TryGetValue(speech.Index, out var name) => [(name, state)],
        _ => [],
    };
}
