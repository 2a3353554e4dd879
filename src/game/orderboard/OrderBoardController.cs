namespace Game.OrderBoard.Controller;

/// <summary>Holds the orders of a location that takes orders.</summary>
public sealed class OrderBoardController
{
    private readonly List<Records.OrderRecord> _orders = [];

    public IReadOnlyList<Records.OrderRecord> Orders => _orders;

    public void Add(Records.OrderRecord order) => _orders.Add(order);
}
