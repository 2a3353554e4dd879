namespace Core.Admin.Cheat;

/// <summary>What the developer menu does after an entry ran.</summary>
public enum CheatAction
{
    None,
    Hide,
    Reload,
    Quit,
}
