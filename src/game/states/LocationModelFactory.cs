/*
 * Turns a location config into its saved record and then into a model built from both.
 */
using Core.PlayerProfile;

namespace Game.Location;

/// <summary>Makes the models and records for exactly one class of location configs.</summary>
public abstract class LocationModelFactory<TModel, TConfig, TRecord> : ILocationFactory
    where TModel : class, ILocationModel
    where TConfig : LocationConfig
    where TRecord : LocationRecord
{
    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    /// <summary>
    /// Compares exact types, so a config derived from TConfig is refused and needs a factory of its
    /// own.
    /// </summary>
    public bool CanCreate(LocationConfig config) => config.GetType() == typeof(TConfig);

    public ILocationModel Create(LocationConfig config, LocationRecord record) => Container.Create<TModel>(config, record);

    /// <summary>
    /// The record comes from the player's profile under the config's ID, so changing an ID loses
    /// touch with saved progress.
    /// </summary>
    public LocationRecord Create(LocationConfig config) => ProfileManager.Get<LocationProfile>().Get<TRecord>(config.ID);
}
