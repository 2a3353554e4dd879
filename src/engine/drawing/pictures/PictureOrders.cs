using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Pictures that other processors turn into bitmaps while the game goes on. One whose bitmap is no longer asked for is
/// left undrawn.
/// </summary>
internal sealed class PictureOrders : IDisposable
{
    private readonly Dictionary<Picture, Order> _orders = [];
    private readonly Queue<Order> _queue = [];
    private int _workers;

    /// <summary>How many processors may draw at the same time.</summary>
    public int MostWorkers { get; set; } = 1;

    /// <summary>
    /// Orders a bitmap, unless one of this picture is on its way. Whoever wants it asks again in every frame, and gets the
    /// error if it couldn't be drawn.
    /// </summary>
    public void Add(Picture picture, SKSizeI size, long frame)
    {
        if (!_orders.TryGetValue(picture, out var order))
        {
            _orders.Add(picture, order = new Order(picture, size));
            Begin(order);
        }
        else if (order.HasFailed)
        {
            _orders.Remove(picture);
            _ = order.Image.Value;
        }

        order.LastAsked = frame;
    }

    /// <summary>The bitmap of an order of this size, which is waited for; none when there is no such order.</summary>
    public SKImage? Take(Picture picture, SKSizeI size) =>
        _orders.TryGetValue(picture, out var order) && order.Size == size && _orders.Remove(picture)
            ? order.Image.Value
            : null;

    /// <summary>Puts finished bitmaps into a set, as many as one frame bears, and forgets what nobody wants any more.</summary>
    public void Deliver(BitmapSet set, long frame, int pixels)
    {
        foreach (var (picture, order) in _orders)
        {
            if (order.Image.IsValueCreated && pixels > 0)
            {
                pixels -= set.Add(picture, order.Image.Value).Pixels;
                _orders.Remove(picture);
            }
            else if (order.LastAsked < frame - 1 && order.TryBegin())
            {
                _orders.Remove(picture);
            }
        }
    }

    public void Dispose()
    {
        lock (_queue)
        {
            _queue.Clear();
        }
    }

    private void Begin(Order order)
    {
        lock (_queue)
        {
            _queue.Enqueue(order);
            if (_workers >= MostWorkers)
            {
                return;
            }

            _workers++;
        }

        Task.Run(Work);
    }

    private void Work()
    {
        while (true)
        {
            Order? order;
            lock (_queue)
            {
                if (!_queue.TryDequeue(out order))
                {
                    _workers--;
                    return;
                }
            }

            order.Draw();
        }
    }

    private sealed class Order(Picture picture, SKSizeI size)
    {
        private int _hasBegun;

        public SKSizeI Size => size;

        public long LastAsked { get; set; }

        public bool HasFailed { get; private set; }

        public Lazy<SKImage> Image { get; } = new(() => picture.ToImage(size));

        /// <summary>Whether nobody had begun to draw it; from now on it counts as begun.</summary>
        public bool TryBegin() => Interlocked.Exchange(ref _hasBegun, 1) == 0;

        public void Draw()
        {
            try
            {
                _ = TryBegin() ? Image.Value : null;
            }
            catch (Exception)
            {
                // The error waits in the value for whoever asks for it.
                HasFailed = true;
            }
        }
    }
}
