using Engine.Assets;

namespace Dialogs;

/// <summary>Finds talks whose own window doesn't exist: nobody would ever hear them.</summary>
public sealed class TalksHaveWindows : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (preferences, place) in content.Find<DialogPreferences>())
        {
            if (preferences.ViewAsset is { } view && AssetStore.Current.Catalogue.Find(view, typeof(ITemplate)) is null)
            {
                content.Fail(place, $"there is no window '{view}'");
            }
        }
    }
}
