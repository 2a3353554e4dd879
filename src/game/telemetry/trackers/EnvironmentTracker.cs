/*
 * Sends one user_environment event at the STARTUP signal, with facts about the system, the
 * hardware and the screen as they are at that moment. The diagonal is worked out by
 * DiagonalInInches.
 */
using System.Runtime.InteropServices;
using Core.Analytics;
using Core.Common;
using Engine.Drawing;
using Engine.Platform;

namespace Game.Analytics;

/// <summary>Reports once a start what kind of device the player has.</summary>
public sealed class EnvironmentTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    [EventHandler(ApplicationEventSignal.STARTUP)]
    private void TrackEnvironment()
    {
        var device = SystemServices.Current.Device;
        KTS.LogEvent("user_environment", new()
        {
            ["os"] = device.System,
            ["model"] = RuntimeInformation.RuntimeIdentifier,
            ["name"] = Environment.MachineName,
            ["lang"] = SystemServices.Current.Language,
            ["cpu"] = device.Processor,
            ["system_memory"] = device.Memory,
            ["graphics_memory"] = device.GraphicsMemory,
            ["texture_size"] = device.LargestTexture,
            ["resolution"] = $"{Screen.Size.X:0} x {Screen.Size.Y:0}",
            ["screen_size"] = DiagonalInInches(device.DotsPerInch),
            ["screen_dpi"] = device.DotsPerInch,
            ["shader_level"] = device.ShaderLevel,
        });
    }

    private static float DiagonalInInches(float dotsPerInch)
    {
        // The length of the size vector is the diagonal in pixels: 3000 by 4000 gives 5000, and at
        // 500 dots per inch that is 10 inches.
        var inches = Screen.Size.Length() / dotsPerInch;
        // Zero dots per inch makes the division infinite or NaN, which is reported as 0.
        return float.IsFinite(inches) ? inches : 0;
    }
}
