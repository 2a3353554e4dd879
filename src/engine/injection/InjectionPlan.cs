/*
 * Turns the [Inject] marks of a class into a reusable plan, found by reflection. For builds the
 * list of setter and method calls on first request and caches the plan for every container.
 * Container.Create runs Construct and then Fill, while Container.Inject runs Fill alone on an
 * object that exists already. Both take their values from the container's TryGive, described by
 * Need objects.
 */
using System.Reflection;

namespace Engine.Injection;

/// <summary>How objects of one class are made and filled. Worked out once for each class.</summary>
internal sealed class InjectionPlan
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, InjectionPlan> s_plans = [];

    private readonly Type _type;
    private readonly InjectionCall[] _calls;
    private ConstructorInvoker? _constructor;
    private Need[] _constructorNeeds = [];

    private InjectionPlan(Type type)
    {
        _type = type;
        var lineage = Lineage(type);
        // All setters come before all methods, each from base to derived. DistinctBy keeps the
        // first of a family: if Base.Init and its override are both marked, Base's entry stays,
        // with its place and its needs, and invoking it still runs the override.
        _calls =
        [
            .. lineage.SelectMany(Setters).Concat(lineage.SelectMany(Methods))
                .DistinctBy(step => step.Root)
                .Select(step => step.Call),
        ];
    }

    public static InjectionPlan For(Type type)
    {
        if (!s_plans.TryGetValue(type, out var plan))
        {
            // Stored only after the constructor succeeds, so a class with a faulty mark throws
            // again on each request.
            plan = new InjectionPlan(type);
            s_plans.Add(type, plan);
        }

        return plan;
    }

    public object Construct(Container container, Arguments? arguments)
    {
        // Chosen only when an object is to be made, so objects that are merely injected need no
        // usable constructor. It also sets _constructorNeeds and so must come before the array is
        // sized.
        _constructor ??= ChooseConstructor();
        var values = new object?[_constructorNeeds.Length];
        for (var i = 0; i < values.Length; i++)
        {
            // The result can be ignored: a missing optional service has left its default in the
            // slot, and a missing required one has thrown.
            container.TryGive(_constructorNeeds[i], arguments, out values[i]);
        }

        return _constructor.Invoke(values.AsSpan());
    }

    public void Fill(Container container, object target, Arguments? arguments)
    {
        foreach (var call in _calls)
        {
            call.Run(container, target, arguments);
        }
    }

    private static Type[] Lineage(Type type)
    {
        var lineage = new List<Type>();
        for (var current = type; current is not null; current = current.BaseType)
        {
            // Inserting at the front puts object first and the class itself last, which gives the
            // base-first order of the calls.
            lineage.Insert(0, current);
        }

        return [.. lineage];
    }

    // An override counts as the method that it overrides, so that it isn't called twice.
    private static IEnumerable<(MethodInfo Root, InjectionCall Call)> Setters(Type type) =>
        from property in type.GetProperties(Declared)
        where property.IsDefined(typeof(InjectAttribute), inherit: false)
        orderby property.MetadataToken
        let setter = property.GetSetMethod(nonPublic: true)
            ?? throw new InjectionException($"{type.Name}.{property.Name} can't be injected: it has no setter.")
        select (setter.GetBaseDefinition(), new InjectionCall(setter, Need.Of(property)));

    /// <summary>
    /// Looks only at marks on the method itself; an unmarked override still runs through its marked
    /// base method. Sorting by token fixes the order, as reflection promises none.
    /// </summary>
    private static IEnumerable<(MethodInfo Root, InjectionCall Call)> Methods(Type type) =>
        from method in type.GetMethods(Declared)
        where method.IsDefined(typeof(InjectAttribute), inherit: false)
        orderby method.MetadataToken
        select method.ReturnType == typeof(void)
            ? (method.GetBaseDefinition(), new InjectionCall(method, [.. method.GetParameters().Select(Need.Of)]))
            : throw new InjectionException($"{type.Name}.{method.Name} can't be injected: nobody would see what it returns.");

    /// <summary>
    /// Marked constructors come first, then public ones, then whatever is left, and the first group
    /// that isn't empty must hold exactly one. One public and two private constructors give the
    /// public one; two unmarked public ones throw.
    /// </summary>
    private ConstructorInvoker ChooseConstructor()
    {
        var all = _type.IsAbstract ? [] : _type.GetConstructors(Declared);
        var candidates = all.Where(constructor => constructor.IsDefined(typeof(InjectAttribute))).ToArray();
        if (candidates.Length == 0)
        {
            candidates = [.. all.Where(constructor => constructor.IsPublic)];
        }

        if (candidates.Length == 0)
        {
            candidates = all;
        }

        if (candidates is not [var chosen])
        {
            throw new InjectionException(candidates.Length == 0
                ? $"{_type.Name} is abstract or has no constructor, so the container can't make one."
                : $"{_type.Name} has several constructors; mark the one to use with [Inject].");
        }

        _constructorNeeds = [.. chosen.GetParameters().Select(Need.Of)];
        return ConstructorInvoker.Create(chosen);
    }
}
