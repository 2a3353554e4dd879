using Engine.Flows;

public sealed class WindowTests : ViewFixture
{
    [Fact]
    public void Opens()
    {
        var model = new NoteModel("Hello");
        Windows.Show(model);
        Seconds(0.3);
        Engine.Drawing.Snapshot.Save("/tmp/views-note.png");
        Assert.Equal(FlowStatus.Succeeded, model.ShowCompletion.Status);
        Assert.Empty(Errors);
    }
}
