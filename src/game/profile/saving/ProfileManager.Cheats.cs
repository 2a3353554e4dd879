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
            new CheatItem.Button("Copy", CopyProfile),
            new CheatItem.Button("Reset", ResetProfile)) { Title = "Profile" }),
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

    private CheatAction CopyProfile()
    {
        SystemServices.Current.Clipboard = Json.Serialize(Profile, Formatting.Indented);
        return CheatAction.None;
    }

    private CheatAction ResetProfile()
    {
        Reset().SafeForget();
        return CheatAction.None;
    }

    private async Flow Reset()
    {
        if (!await LockCheats())
        {
            return;
        }

        try
        {
            Persistence.DeleteDirectoryContent(Persistence.PATH);
        }
        finally
        {
            Application.Current.Quit();
        }
    }
}
