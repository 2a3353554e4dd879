namespace Engine.Flows;

/// <summary>How far a <see cref="Flow"/> has come.</summary>
public enum FlowStatus
{
    /// <summary>Still running, or waiting for something.</summary>
    Pending,

    /// <summary>Ended normally.</summary>
    Succeeded,

    /// <summary>Ended by a cancellation.</summary>
    Canceled,

    /// <summary>Ended by an error.</summary>
    Failed,
}
