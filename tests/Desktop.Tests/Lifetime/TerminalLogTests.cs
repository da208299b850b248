namespace Yearlight.Desktop.Lifetime;

public class TerminalLogTests
{
    [Fact]
    public void A_player_reads_each_fault_once_and_without_the_way_through_the_code()
    {
        TerminalLog log = new(showsAll: false);
        Assert.Equal("Message 12 is broken", log.LineOf("Message 12 is broken\n at Decode()"));
        Assert.Null(log.LineOf("Message 7 is broken"));
        Assert.Equal("No sound device", log.LineOf("No sound device"));
    }
}
