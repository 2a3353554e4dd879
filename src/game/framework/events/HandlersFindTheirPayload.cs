using System.Reflection;
using Engine.Assets;

namespace Core.Events;

/// <summary>A handler that asks for what its event doesn't have would silently get nothing.</summary>
public sealed class HandlersFindTheirPayload : IContentRule
{
    private static readonly ILookup<string, Type> s_events = Assembly.GetExecutingAssembly().GetTypes()
        .Where(type => type.IsAssignableTo(typeof(Event)))
        .ToLookup(type => type.Name);

    public void Check(ContentCheck content)
    {
        foreach (var type in Assembly.GetExecutingAssembly().GetTypes())
        {
            foreach (var (handler, name) in FindMissing(type))
            {
                content.Fail($"{type}", $"no event has the '{name}' that {handler} asks for");
            }
        }
    }

    /// <summary>The handlers that a class declares, with each name that their event doesn't know.</summary>
    public static IEnumerable<(string Handler, string Name)> FindMissing(Type type) =>
        from handler in HandleMethodInfo.DeclaredBy(type)
        where !handler.TakesEvent
        from name in handler.Names
        where !s_events[handler.Type.Split('.')[0]].Any(@event => PayloadCalls.Find(@event, name) is not null)
        select (handler.MethodInfo.Name, name);
}
