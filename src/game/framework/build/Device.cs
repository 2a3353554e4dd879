using Engine.Platform;

namespace Core.Common;

/// <summary>What the game tells apart about the device it runs on.</summary>
public static class Device
{
    public const string ANDROID = "Android";
    public const string IOS = "iOS";
    public const string AMAZON = "Amazon";
    public const string WIN = "StandaloneWindows64";
    public const string MAC = "StandaloneOSX";
    public const string LNX = "StandaloneLinux";
    public const string WSA = "WSAPlayer";
    public const string UNDEFINED = "undefined";

    public static string Platform { get; } =
        OperatingSystem.IsWindows() ? WIN
        : OperatingSystem.IsMacOS() ? MAC
        : OperatingSystem.IsLinux() ? LNX
        : UNDEFINED;

    public static bool Android => Platform == ANDROID;

    public static bool Ios => Platform == IOS;

    public static bool Amazon => Platform == AMAZON;

    public static bool WindowsUniversal => Platform == WSA;

    public static bool Mobile => Android || Ios || Amazon;

    public static bool Standalone => Platform is WIN or MAC or LNX;

    /// <summary>The application's version.</summary>
    public static string Version => Application.Version;

    /// <summary>A random id that was made at the first start on this device.</summary>
    public static string UserID => SystemServices.Current.Device.Id;

    /// <summary>The same id: a computer has none of its maker that a game should read.</summary>
    public static string VendorID => UserID;

    public static bool IsNetworkReachable => SystemServices.Current.IsNetworkReachable;
}
