using Core.ActionQueue;
using Core.UI;
using Core.UI.Components.Window;
using Game.UI.Queue;

namespace Bank;

/// <summary>Opens the shop for everyone else. There is one visit at a time; another one ends at once.</summary>
public sealed class BankMediator
{
    [Inject]
    private IBankTabs Tabs { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private QueueWindowManager Queue { get; set; } = null!;

    private bool IsOpen => WindowManager.IsActive<BankPopupModel>();

    /// <summary>
    /// Opens it as soon as nothing else is in the way, or not at all if that takes too long. An open one turns to the other tab.
    /// </summary>
    public void Show(BankPopupModel model, float timeout)
    {
        if (WindowManager.GetLifecycle<BankPopupModel>() is { } visit)
        {
            if (visit.Type != model.Type && Tabs.IsAvailable(model.Type))
            {
                visit.ChangeBank(model.Type);
            }
        }
        else
        {
            Queue.Show(model, timeout, () => !IsOpen && Tabs.IsAvailable(model.Type), priority: ShowBankActionPriorities.ShowBankAction);
        }
    }

    /// <summary>Opens it at once, for those who wait until the player has left again.</summary>
    public IUILifecycle ShowImmediate(BankPopupModel model)
    {
        if (IsOpen)
        {
            model.Pass();
            return model;
        }

        return WindowManager.Show(model);
    }

    /// <summary>Ends when the shop is closed.</summary>
    public async Flow Hide()
    {
        if (WindowManager.GetLifecycle<BankPopupModel>() is { } visit)
        {
            WindowManager.Hide(visit);
            await visit.HideCompletion;
        }
    }
}

/// <summary>Knows which tabs the shop has for this player.</summary>
public interface IBankTabs
{
    bool IsAvailable(string type);
}

[ActionPriority]
public static class ShowBankActionPriorities
{
    public const string ShowBankAction = "ShowBankAction";
}
