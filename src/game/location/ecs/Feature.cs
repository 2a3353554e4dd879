/*
 * Runs systems in phases on each Execute: pending initializers, then update, reactive and cleanup
 * systems. AddSystem sorts a system into the lists by the interfaces it implements, and the order
 * of adding counts only within a phase. A reactive system added first therefore still runs after
 * every update system.
 */
namespace Game.TamselECS;

/// <summary>Systems in the order in which they run. What one adds to an entity, only later ones see in the same frame.</summary>
public sealed class Feature(World world) : IDisposable
{
    private readonly List<IInitializeSystem> _initializeSystems = [];
    private readonly List<IUpdateSystem> _updateSystems = [];
    private readonly List<IReactiveSystem> _reactiveSystems = [];
    private readonly List<ICleanupSystem> _cleanupSystems = [];

    public Feature AddSystem<T>(T system)
        where T : ISystem
    {
        AddTo(_initializeSystems, system);
        AddTo(_updateSystems, system);
        AddTo(_reactiveSystems, system);
        AddTo(_cleanupSystems, system);
        // Gives the system its filter and world before any phase can call it.
        system.InitializeFilter(world);
        return this;
    }

    public void Execute()
    {
        if (_initializeSystems.Count > 0)
        {
            Run(_initializeSystems, static (system, world) => system.Initialize(world));
            // Makes initialization happen once; a system added later gets its turn at the next
            // Execute.
            _initializeSystems.Clear();
        }

        Run(_updateSystems, static (system, world) => system.Execute(world));
        Run(_reactiveSystems, static (system, world) => system.Execute(world));
        Run(_cleanupSystems, static (system, world) => system.Cleanup(world));
    }

    /// <summary>
    /// A system in several lists is disposed once per list, so its Dispose must bear repeated
    /// calls.
    /// </summary>
    public void Dispose()
    {
        Dispose(_initializeSystems);
        Dispose(_updateSystems);
        Dispose(_reactiveSystems);
        Dispose(_cleanupSystems);
    }

    private static void AddTo<T>(List<T> systems, ISystem system)
    {
        if (system is T wanted)
        {
            systems.Add(wanted);
        }
    }

    private static void Dispose<T>(List<T> systems)
        where T : ISystem
    {
        foreach (var system in systems)
        {
            system.Dispose();
        }

        systems.Clear();
    }

    private void Run<T>(List<T> systems, Action<T, World> step)
    {
        foreach (var system in systems)
        {
            // A failing system is logged and the next still runs. Adding to the list being looped
            // over would throw outside this try.
            try
            {
                step(system, world);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
