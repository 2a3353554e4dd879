using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Pictures that other processors turn into bitmaps while the game goes on. One whose bitmap is no longer asked for is
/// left undrawn.
/// </summary>
internal sealed class PictureOrders : IDisposable
{
    private readonly Dictionary<Picture, Order> _orders = [];

    /// <summary>Orders a bitmap, unless one of this picture is on its way. Whoever wants it asks again in every frame.</summary>
    public void Add(Picture picture, SKSizeI size, long frame)
    {
        if (_orders.TryGetValue(picture, out var order))
        {
            order.LastAsked = frame;
            return;
        }

        _orders.Add(picture, order = new Order(picture, size) { LastAsked = frame });
        order.Begin();
    }

    /// <summary>The bitmap of an order of this size, which is waited for; none when there is no such order.</summary>
    public SKImage? Take(Picture picture, SKSizeI size) =>
        _orders.TryGetValue(picture, out var order) && order.Size == size && _orders.Remove(picture)
            ? order.Image.Value
            : null;

    /// <summary>Puts finished bitmaps into a set, as many as one frame bears.</summary>
    public void Deliver(BitmapSet set, long frame, int pixels)
    {
        foreach (var (picture, order) in _orders)
        {
            if (order.Image.IsValueCreated)
            {
                if (pixels > 0)
                {
                    using var image = order.Image.Value;
                    set.Add(picture, order.Size, image);
                    pixels -= image.Width * image.Height;
                    _orders.Remove(picture);
                }
            }
            else if (order.LastAsked < frame - 1 && order.Cancel())
            {
                _orders.Remove(picture);
            }
        }
    }

    public void Dispose()
    {
        foreach (var order in _orders.Values)
        {
            order.Cancel();
        }

        _orders.Clear();
    }

    private sealed class Order(Picture picture, SKSizeI size)
    {
        private int _state;

        public SKSizeI Size => size;

        public long LastAsked { get; set; }

        public Lazy<SKImage> Image { get; } = new(() => picture.ToImage(size));

        public void Begin() => Task.Run(() =>
        {
            if (Interlocked.Exchange(ref _state, 1) == 0)
            {
                _ = Image.Value;
            }
        });

        /// <summary>Leaves it undrawn, if nobody has begun.</summary>
        public bool Cancel() => Interlocked.Exchange(ref _state, 1) == 0;
    }
}
