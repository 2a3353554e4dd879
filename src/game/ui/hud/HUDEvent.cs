namespace Core.UI.Components.HUD;

/// <summary>Asks the HUD to go, or to come back. It is there while every request to go has been taken back.</summary>
public sealed class HUDEvent(string type) : Event(type)
{
    public const string SHOW = "HUDEvent.SHOW";
    public const string HIDE = "HUDEvent.HIDE";
}
