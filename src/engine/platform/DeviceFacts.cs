using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>What kind of device the game runs on.</summary>
public sealed record DeviceFacts
{
    /// <summary>A random text that was made at the first start on this device and tells no more than that.</summary>
    public required string Id { get; init; }

    /// <summary>The operating system with its version.</summary>
    public string System { get; init; } = RuntimeInformation.OSDescription;

    /// <summary>The processor's kind and number of cores.</summary>
    public string Processor { get; init; } = $"{RuntimeInformation.ProcessArchitecture} x{Environment.ProcessorCount}";

    /// <summary>Memory in megabytes.</summary>
    public int Memory { get; init; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>What draws: the graphics card, or a program in its place.</summary>
    public string Graphics { get; init; } = "none";

    /// <summary>Memory of the graphics card in megabytes; 0 where it isn't known.</summary>
    public int GraphicsMemory { get; init; }

    /// <summary>The version of the graphics card's shaders, such as 46 for 4.6; 0 where nothing but the processor draws.</summary>
    public int ShaderLevel { get; init; }

    /// <summary>Width and height of the largest picture that the graphics card takes, in pixels.</summary>
    public int LargestTexture { get; init; }

    /// <summary>Pixels per inch of the screen, as the system tells them.</summary>
    public float DotsPerInch { get; init; } = 96;
}
