using Core.Localization;
using Engine.Drawing;

namespace Game.Location;

/// <summary>A location with the config and the record of its kind. It lives as long as the game runs.</summary>
public class LocationModel<TConfig, TRecord>(TConfig config, TRecord record) : ILocationModel, ILocalizationProvider
    where TConfig : LocationConfig
    where TRecord : LocationRecord
{
    public string ID => Config.ID;

    /// <summary>There while the player is in the location, as the map's camera is.</summary>
    public LocationAssetsConfig? AssetsConfig { get; set; }

    public Camera? MapCamera { get; set; }

    public TConfig Config { get; } = config;

    public TRecord Record { get; } = record;

    LocationConfig ILocationModel.Config => Config;

    LocationRecord ILocationModel.Record => Record;

    [Inject]
    private LocalizationManager LocalizationManager { get; set; } = null!;

    /// <summary>The location's own texts in a language; none if it has none.</summary>
    public Flow<string?> Load(Locale locale)
    {
        if (Config.Localization is { } texts)
        {
            return texts.Load(locale);
        }

        Log.Warning("[LocationModel] Localization is not set.");
        return Flow.FromResult<string?>(null);
    }

    [Inject]
    public void ServeTexts()
    {
        if (Config.Localization is not null)
        {
            LocalizationManager.Register(this).SafeForget();
        }
    }

    public void Dispose() => LocalizationManager.Unregister(this);
}
