using System.Reflection;
using Engine.Assets;

namespace Core.ActionQueue;

/// <summary>Work under a name that a state doesn't list would be thrown away there.</summary>
public sealed class EveryPriorityHasAPlace : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (state, place) in content.Find<ActionQueuePriorities>())
        {
            foreach (var name in Names().Where(name => state.GetGroup(name) is null))
            {
                content.Fail(place, $"{state.State} has no group for '{name}'");
            }
        }
    }

    private static IEnumerable<string> Names() =>
        from type in Assembly.GetExecutingAssembly().GetTypes()
        where type.IsDefined(typeof(ActionPriorityAttribute))
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public)
        select (string)field.GetValue(null)!;
}
