namespace Core.ActionQueue;

/// <summary>Marks a class whose text fields are names under which work is handed to the queue. Configs must list them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ActionPriorityAttribute : Attribute;
