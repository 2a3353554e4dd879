/*
 * Turns effect keys into running effects and keeps track of them until they complete. Descriptions
 * are registered by key and outlast a state, while the pool and the parent object live from
 * Initialize to Clear. Play builds an effect from its description and hands it this manager, from
 * which the effect borrows its view through Spawn and returns it through Despawn.
 */
using Core.Common.Components;
using Core.GameState;
using Game.Effects.Model;

namespace Game.Effects;

/// <summary>Plays effects by their keys. Each state of the game has a place of its own for them.</summary>
public sealed class EffectsManager : IGameStateContainer, IEffectInstantiator
{
    private readonly Dictionary<EffectKey, IEffectData> _availableEffects = [];
    private readonly List<Effect> _activeEffects = [];
    private Pool? _pool;
    private SceneObject? _parent;

    /// <summary>To be called when a state's scene is there.</summary>
    public void Initialize()
    {
        // Lets go of the previous pool and parent, so calling this twice leaves only one of each.
        Clear();
        _parent = LoadedScenes.Current.Active.Create("Effects");
        _pool = new Pool();
    }

    /// <summary>Ends all effects; they can be played again in the next state.</summary>
    public void Clear()
    {
        // Comes first, so that effects which return their views while being killed still find the
        // pool.
        KillAll();
        _pool?.Destroy();
        _parent?.Destroy();
        _pool = null;
        _parent = null;
    }

    public void Register(IEffectsProvider? provider)
    {
        foreach (var data in provider?.Effects ?? [])
        {
            if (!_availableEffects.TryAdd(data.Key, data))
            {
                Log.Error($"Overriding effect with key {data.Key}");
                // The later description wins; effects already playing keep the one they were built
                // from.
                _availableEffects[data.Key] = data;
            }
        }
    }

    public void Unregister(IEffectsProvider? provider)
    {
        foreach (var data in provider?.Effects ?? [])
        {
            _availableEffects.Remove(data.Key);
        }
    }

    /// <summary>Always gives an effect, if need be one without anything to see.</summary>
    public IEffect Play(EffectKey key, EffectTarget target, CancellationToken token = default)
    {
        if (!_availableEffects.TryGetValue(key, out var data))
        {
            if (key != EffectKey.None)
            {
                Log.Error($"There's no registered effect with key {key}");
            }

            // Not added to the active effects, so Kill and KillAll don't reach it.
            return new MockEffect(key);
        }

        var effect = data.Build();
        _activeEffects.Add(effect);
        // Attached before Play, so even an effect that ends at once leaves the list.
        effect.Completion.ContinueWith(() => _activeEffects.Remove(effect));
        effect.Play(this, target, token).SafeForget();
        return effect;
    }

    public void Kill(EffectKey key, EffectTarget target) =>
        Kill(effect => effect.Key == key && effect.Target == target);

    public void KillAll() => Kill(static _ => true);

    public Flow<SceneObject?> Spawn(AssetReference<SceneObject>? asset, CancellationToken token)
    {
        var pool = _pool ?? throw new InvalidOperationException("No state has a place for effects now.");
        return pool.Spawn(asset, _parent!.Transform, token);
    }

    public void Despawn(SceneObject view) => _pool?.Despawn(view);

    [Inject]
    private void OnInject([Inject(Optional = true)] IEffectsProvider? provider) => Register(provider);

    /// <summary>
    /// FindAll makes a copy, because killing an effect completes it and may remove it from the
    /// active list during the loop.
    /// </summary>
    private void Kill(Predicate<Effect> match) => _activeEffects.FindAll(match).ForEach(static effect => effect.Kill());
}
