using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Turns pictures into bitmaps of the size at which they are shown, and keeps them for one kind of surface. In a window,
/// a picture whose size changes is shown with the bitmap that is there until other processors have drawn the right one.
/// </summary>
internal sealed class PictureBitmaps(GRRecordingContext? context, bool isPatient) : IDisposable
{
    private const int LargestSide = 4096;
    private const int FramesToSettle = 8;

    // How much larger than its bitmap a picture may be shown: until another one is made, and at all. Much smaller, it
    // would flicker, and reading all its pixels takes time.
    private const float Coarse = 1.5f;
    private const float TooCoarse = 2.5f;
    private const float TooFine = 0.7f;

    private const long FewestPixels = 3 * BitmapSet.PageSize * BitmapSet.PageSize;

    // What a frame takes in of bitmaps that others have drawn, moves to a new set, and gives up of an old one.
    private const int PixelsPerFrame = 300_000;

    // Every bitmap that is handed to the graphics card leaves a copy behind, which nobody needs again.
    private const int FramesToTidy = 15;
    private const long MillisecondsToKeep = 200;

    private readonly Dictionary<(Picture Picture, SKSizeI Size), (long First, long Last)> _wanted = [];
    private readonly PictureOrders _orders = new();
    private BitmapSet _current = new(context);
    private BitmapSet _previous = new(context);
    private BitmapSet _oldest = new(context);
    private long _pixelsPerSet = FewestPixels;
    private long _frame;

    /// <summary>How many pixels are kept.</summary>
    public long KeptPixels => _current.Pixels + _previous.Pixels;

    /// <summary>Pictures of which there is no bitmap yet are left out of this frame rather than drawn at once.</summary>
    public bool MayHaveGaps { get; private set; }

    /// <summary>How many pictures this frame had to leave out.</summary>
    public int Missing { get; private set; }

    public void BeginFrame(bool mayHaveGaps = false)
    {
        MayHaveGaps = mayHaveGaps;
        if (_wanted.Count > 2000)
        {
            _wanted.Clear();
        }

        if (_current.Pixels > _pixelsPerSet)
        {
            Turn();
        }

        // Now, since a page that changes while it is drawn from makes the graphics card begin anew.
        _current.TakeOver(_previous, _frame, PixelsPerFrame);
        _oldest.Shrink(PixelsPerFrame);
        _frame++;
        Missing = 0;
        if (_frame % FramesToTidy == 0)
        {
            (context as GRContext)?.PurgeUnusedResources(MillisecondsToKeep);
        }

        // In play, the frames themselves need processors, too. Behind a cover nothing else is to be done.
        _orders.MostWorkers = Math.Max(1, mayHaveGaps ? Environment.ProcessorCount - 1 : Environment.ProcessorCount / 2);
        _orders.Deliver(_current, _frame, mayHaveGaps ? 4 * PixelsPerFrame : PixelsPerFrame);
    }

    /// <summary>
    /// The picture in as many pixels, or in about as many while its size changes. One that can wait is left out until
    /// others have drawn it.
    /// </summary>
    public PictureBitmap? Get(Picture picture, float width, float height, bool canWait = false)
    {
        var bitmap = Find(picture, new SKSizeI(Pixels(width), Pixels(height)), canWait);
        bitmap?.LastSeen = _frame;
        return bitmap;
    }

    /// <summary>Whether there is a bitmap of the picture, of any size. If not, one is made while the game goes on.</summary>
    public bool Prepare(Picture picture, float width, float height)
    {
        var isReady = !isPatient || FindLatest(picture) is not null;
        if (!isReady)
        {
            Missing++;
            _orders.Add(picture, new SKSizeI(Pixels(width), Pixels(height)), _frame);
        }

        return isReady;
    }

    public void Dispose()
    {
        _orders.Dispose();
        _current.Dispose();
        _previous.Dispose();
        _oldest.Dispose();
    }

    private static int Pixels(float length) => Math.Clamp((int)MathF.Ceiling(length - 0.01f), 1, LargestSide);

    private PictureBitmap? Find(Picture picture, SKSizeI size, bool canWait)
    {
        if ((_current.Find(picture, size) ?? _previous.Find(picture, size)) is { } exact)
        {
            return exact;
        }

        if (!isPatient)
        {
            return _current.Add(picture, picture.ToImage(size));
        }

        if (FindLatest(picture) is { } other && (picture.IsPiece || Growth(other, size) < TooCoarse))
        {
            OrderBetter(other, size);
            return other;
        }

        if (MayHaveGaps || canWait)
        {
            Missing++;
            _orders.Add(picture, size, _frame);
            return null;
        }

        return _current.Add(picture, _orders.Take(picture, size) ?? picture.ToImage(size));
    }

    private void OrderBetter(PictureBitmap shown, SKSizeI size)
    {
        var growth = Growth(shown, size);
        if (HasSettled(shown.Picture, size) || growth < TooFine)
        {
            _orders.Add(shown.Picture, size, _frame);
        }
        else if (growth > Coarse)
        {
            // While it grows, one bitmap serves a good part of the way instead of one for each step.
            _orders.Add(shown.Picture, new SKSizeI(Pixels(size.Width * 1.3f), Pixels(size.Height * 1.3f)), _frame);
        }
    }

    private PictureBitmap? FindLatest(Picture picture) => _current.FindLatest(picture) ?? _previous.FindLatest(picture);

    private static float Growth(PictureBitmap bitmap, SKSizeI size) =>
        MathF.Max(size.Width / (float)bitmap.Area.Width, size.Height / (float)bitmap.Area.Height);

    private bool HasSettled(Picture picture, SKSizeI size)
    {
        var isNew = !_wanted.TryGetValue((picture, size), out var wanted) || wanted.Last < _frame - 1;
        var first = isNew ? _frame : wanted.First;
        _wanted[(picture, size)] = (first, _frame);
        return _frame - first >= FramesToSettle;
    }

    // A full set becomes the previous one, and the one before that is given up. What is still shown moves on to the new set, a
    // little in each frame.
    private void Turn()
    {
        var next = new BitmapSet(context);
        next.TakeOver(_previous, _frame, pixels: long.MaxValue);
        _oldest.Dispose();
        (_oldest, _previous, _current) = (_previous, _current, next);
        _pixelsPerSet = Math.Max(FewestPixels, 2 * (_previous.CountShown(_frame) + next.Pixels));
    }
}
