using Core.Admin.Cheat;
using Core.Common;
using Core.JsonCore;
using Engine.Platform;
using Newtonsoft.Json;

namespace Core.PlayerProfile;

public partial class ProfileManager : ICheatProvider
{
    public IEnumerable<CheatList> Cheats =>
    [
        new("!General", new CheatItem.GroupH(
            new CheatItem.Button("Copy", CopyProfile, CheatAction.None),
            new CheatItem.Button("Reset", () => Reset().SafeForget(), CheatAction.None)) { Title = "Profile" }),
    ];

    /// <summary>Ends all saving for good, and answers whether it was this call that did.</summary>
    public async Flow<bool> LockCheats()
    {
        if (!_active)
        {
            return false;
        }

        _active = false;
        await Flow.WaitUntil(() => !_writer.IsBusy);
        return true;
    }

    /// <summary>
    /// Puts another saved game in the place of this one, which is kept beside it with the last deeds, and ends the game. If that
    /// fails, this one is saved on as before.
    /// </summary>
    public async Flow Exchange(string text)
    {
        if (TrySaveAll() is { } failure)
        {
            throw new IOException($"The game that is played can't be saved: {failure.Message}", failure);
        }

        if (!await LockCheats())
        {
            return;
        }

        try
        {
            if (Persistence.Exists(SavedStates.LAST))
            {
                Persistence.Copy(SavedStates.LAST, Persistence.FindFreeName(SavedStates.LAST));
            }

            DeleteEarlierState();
            Persistence.Save(SavedStates.LAST, text);
        }
        catch
        {
            // What was to be saved meanwhile wasn't.
            (_active, _dirty) = (true, true);
            throw;
        }

        Application.Current.Quit();
    }

    private void CopyProfile() => SystemServices.Current.Clipboard = Json.Serialize(Profile, Formatting.Indented);

    private async Flow Reset()
    {
        if (await LockCheats())
        {
            // Many others write something when the game ends, so this comes after them.
            Application.Current.Quitting += static () => Persistence.DeleteDirectoryContent(Persistence.PATH);
            Application.Current.Quit();
        }
    }
}
