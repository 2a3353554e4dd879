using System.Numerics;
using Core.Items;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Entities.Views;
using Game.Expedition.Maps;

namespace Game.Expedition.Entities.EntityComponents;

/// <summary>A small board beside the object, with a picture of what can be had there.</summary>
public sealed class ProductionTableView : Component
{
    private const float ProductSize = 0.5f;

    // Where the foot of the product's picture is, above that of the board.
    private static readonly Vector2 s_productFoot = new(0, 0.42f);

    /// <summary>Where the board stands, from the middle of the object's foot.</summary>
    public Vector2 Board { get; init; }

    public SpriteRenderer? Product { get; set; }

    public void SetupProduct(ItemReference itemReference)
    {
        if (AssetStore.Current.LoadNow<Item>(itemReference) is { } item)
        {
            Product ??= AddBoard();
            Product.Picture = item.Sprite;
        }
    }

    private SpriteRenderer AddBoard()
    {
        var board = new SceneObject("Board");
        Place.Put(board, SceneObject.Get<EntityLook>()!.Body.SceneObject, Board);
        board.Add(new SpriteRenderer { Picture = PictureStore.Get("map/objects/product_sign") });
        var product = new SceneObject("Product");
        Place.Put(product, board, s_productFoot);
        product.Transform.LocalScale = new Vector3(ProductSize, ProductSize, 1);
        return product.Add(new SpriteRenderer());
    }
}
