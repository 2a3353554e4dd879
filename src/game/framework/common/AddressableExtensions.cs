using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;

namespace Core.Common.Extensions;

public static class AddressableExtensions
{
    /// <summary>Loads a picture and shows it in the image.</summary>
    public static async Flow LoadAsset(this Image image, AssetReference reference)
    {
        var picture = await AssetStore.Current.Load<Picture>(reference);
        if (image.IsAlive())
        {
            image.Picture = picture;
        }
    }

    /// <summary>Ends the hold on an asset, if there is one.</summary>
    public static void ReleaseSafe(this AssetHandle? handle)
    {
        if (handle is { IsValid: true, Result: not null })
        {
            handle.Release();
        }
    }
}
