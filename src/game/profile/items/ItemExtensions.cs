/*
 * Shortcuts from a reference or a pack to the loaded item and its picture, which all end in the
 * generic Load and thus in the current AssetStore.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Core.Items;

public static class ItemExtensions
{
    public static Flow<Item?> Load(this ItemReference reference, CancellationToken token = default) =>
        reference.Load<Item>(token);

    public static Flow<T?> Load<T>(this ItemReference reference, CancellationToken token = default)
        where T : Item => AssetStore.Current.Load<T>(reference, token);

    public static Flow<Picture?> LoadItemIcon(this IPack pack, CancellationToken token = default) =>
        pack.Reference.LoadItemIcon(token);

    /// <summary>
    /// When the item loads as null, the picture is null too.
    /// </summary>
    public static async Flow<Picture?> LoadItemIcon(this ItemReference reference, CancellationToken token = default) =>
        (await reference.Load(token))?.Sprite;
}
