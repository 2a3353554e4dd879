using System.Diagnostics.CodeAnalysis;
using Core.Localization;
using Engine.Assets;
using Game.Expedition.Features.Interaction;
using Game.TamselECS;

namespace Game.Expedition.Blueprints;

/// <summary>The rules of one kind of map objects: what it costs, how long it takes, what it gives, and so on.</summary>
public sealed class EntityConfig : ConfigAsset
{
    [LocalizationKey]
    private readonly string _name = "";
    private readonly List<string> _tags = [];
    private readonly List<IComponent?>? _components = [];
    private Dictionary<Type, IComponent>? _componentsMap;

    public string Id => AssetName;

    public string Name => _name;

    public IReadOnlyList<string> Tags => _tags;

    /// <summary>By their exact class. They belong to all objects of this kind: read them, never write to them.</summary>
    public IReadOnlyDictionary<Type, IComponent> Components => _componentsMap ??= MapComponents();

    public T GetComponent<T>()
        where T : class, IComponent => (T)Components[typeof(T)];

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component)
        where T : class
    {
        component = (T?)Components.GetValueOrDefault(typeof(T));
        return component is not null;
    }

    public bool HasComponent<T>()
        where T : class => Components.ContainsKey(typeof(T));

    /// <summary>The first component that is a T, also by base class or interface.</summary>
    public T? GetAny<T>()
        where T : class => _components?.OfType<T>().FirstOrDefault();

    public bool HasAny<T>()
        where T : class => GetAny<T>() is not null;

    /// <summary>Throws if it was written wrongly.</summary>
    public void Validate()
    {
        if (_components is null)
        {
            throw new InvalidOperationException("Components collection is not initialized");
        }

        var types = new HashSet<Type>();
        foreach (var component in _components)
        {
            if (component is null)
            {
                throw new InvalidOperationException("Component is null");
            }

            if (!types.Add(component.GetType()))
            {
                throw new InvalidOperationException($"Duplicate component '{component.GetType().Name}'");
            }

            (component as ISelfValidate)?.Validate();
        }
    }

    private Dictionary<Type, IComponent> MapComponents()
    {
        var map = new Dictionary<Type, IComponent>();
        if (_components is null)
        {
            Log.Error($"Components collection is not initialized for '{AssetName}'");
            return map;
        }

        foreach (var component in _components.OfType<IComponent>())
        {
            if (!map.TryAdd(component.GetType(), component))
            {
                Log.Error(
                    $"Error adding component '{component.GetType().Name}' to collection within '{AssetName}' asset: it is there already");
            }
        }

        return map;
    }
}
