namespace Core.Common.Server;

/// <summary>Marks a class whose text constants name servers of the <see cref="ServerConfig"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ServerAttribute : Attribute;
