namespace Core.Facebook;

/// <summary>What the social service's SDK may know about the player.</summary>
public sealed class FacebookProperties
{
    private FacebookProperties()
    {
    }

    public static FacebookProperties Instance { get; } = new();

    public string UserID { get; set; } = "";
}
