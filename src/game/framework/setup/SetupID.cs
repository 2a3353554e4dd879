/*
 * Names what services wait for: an id is ready once a service granting it has succeeded, so an id
 * that nobody grants keeps its dependents waiting.
 */
namespace Core.Setup;

/// <summary>What start-up services grant and depend on.</summary>
public enum SetupID
{
    Addressable = 0,
    Localization = 1,
    Profile = 2,
    GDPR = 3,
    Analytics = 4,
    Session = 5,
    Facebook = 6,
    ABTest = 7,
    Saviour = 8,
    History = 9,
    Manifest = 10,
    Feature = 11,
    AdvertProvider = 12,
    Inventory = 13,
    Billing = 14,
    Audio = 15,
    World = 16,
    ExtendContent = 17,
    Adjust = 18,
    Firebase = 19,
    ReturnUser = 20,
    Fonts = 21,
    Items = 22,
}
