/*
 * Checks the queue's configs against the code by reflection: each concrete game state in this
 * assembly needs an entry, and each listed state needs a group for each marked name. States match
 * by short class name, so renaming a state class fails the check until the config follows.
 */
using System.Reflection;
using Core.GameState;
using Engine.Assets;

namespace Core.ActionQueue;

/// <summary>Work under a name that a state doesn't list would be thrown away there, and all work in a state that isn't listed.</summary>
public sealed class EveryPriorityHasAPlace : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (config, place) in content.Find<ActionQueueConfig>())
        {
            foreach (var state in Places().Where(state => !config.Priority.Has(state)))
            {
                content.Fail(place, $"there are no groups for {state}: no quest, lesson or window would ever come there");
            }
        }

        foreach (var (state, place) in content.Find<ActionQueuePriorities>())
        {
            foreach (var name in Names().Where(name => state.GetGroup(name) is null))
            {
                content.Fail(place, $"{state.State} has no group for '{name}'");
            }
        }
    }

    private static IEnumerable<string> Places() =>
        Assembly.GetExecutingAssembly().GetTypes().Where(type => !type.IsAbstract && IsPlace(type.BaseType)).Select(type => type.Name);

    /// <summary>
    /// Climbs the base classes, so indirect descendants of GameState count too; the null above
    /// object ends the climb.
    /// </summary>
    private static bool IsPlace(Type? type) =>
        type is not null && ((type.IsGenericType && type.GetGenericTypeDefinition() == typeof(GameState<,>)) || IsPlace(type.BaseType));

    /// <summary>
    /// Constants are static fields and are found too; a public static field of a type other than
    /// string would make the cast throw.
    /// </summary>
    private static IEnumerable<string> Names() =>
        from type in Assembly.GetExecutingAssembly().GetTypes()
        where type.IsDefined(typeof(ActionPriorityAttribute))
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public)
        select (string)field.GetValue(null)!;
}
