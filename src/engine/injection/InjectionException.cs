namespace Engine.Injection;

/// <summary>The container can't give what somebody needs. The message names the whole chain of who needed what.</summary>
public sealed class InjectionException(string message) : Exception(message);
