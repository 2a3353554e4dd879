namespace Core.Common.Collections;

/// <summary>Marks cells of a small grid: one bit a column, at most 32 of them, and one word a row.</summary>
public sealed class BitMatrix(int length)
{
    private uint[] _mask = new uint[length];

    public int Length => _mask.Length;

    public IReadOnlyList<uint> Raw => _mask;

    public uint GetLine(int row) => _mask[row];

    public bool IsSet(int column, int row) => (_mask[row] & Bit(column)) != 0;

    public void Set(int column, int row) => _mask[row] |= Bit(column);

    public void Clear(int column, int row) => _mask[row] &= ~Bit(column);

    public void Clear() => Array.Clear(_mask);

    /// <summary>Marks the cells of a shape whose first cell lies on the given one.</summary>
    public void Add(int column, int row, BitMatrix other)
    {
        for (var i = 0; i < other.Length; i++)
        {
            _mask[row + i] |= other._mask[i] << column;
        }
    }

    /// <summary>Clears the cells of a shape whose first cell lies on the given one.</summary>
    public void Subtract(int column, int row, BitMatrix other)
    {
        for (var i = 0; i < other.Length; i++)
        {
            _mask[row + i] &= ~(other._mask[i] << column);
        }
    }

    public void CopyFrom(BitMatrix other) => CopyFrom(other._mask);

    public void CopyFrom(uint[] rows) => Array.Copy(rows, _mask, Length);

    /// <summary>Grows or cuts the grid to a width of at most 31; cells that come new are marked when asked.</summary>
    public void Resize(int length, int width, int prevWidth, bool fill)
    {
        var columns = Bit(width) - 1;
        var newColumns = fill && prevWidth < width ? columns & ~(Bit(prevWidth) - 1) : 0;
        var rows = new uint[length];
        for (var row = 0; row < length; row++)
        {
            var old = row < Length ? _mask[row] : fill ? columns : 0;
            rows[row] = (old & columns) | newColumns;
        }

        _mask = rows;
    }

    // A shift counts modulo 32, and so do the columns.
    private static uint Bit(int column) => 1u << column;
}
