namespace Desktop.Tests;

public class TickPacerTests
{
    [Theory]
    [InlineData(5.102, 0.098)] // a little late: the beat is kept
    [InlineData(7.0, 0.1)] // after a stall: no rush of ticks
    public void The_next_tick_is_due(double secondTick, double secondsLeft)
    {
        var pacer = new TickPacer();
        pacer.BeginTick(5, ticksPerSecond: 10);
        pacer.BeginTick(secondTick, ticksPerSecond: 10);
        Assert.Equal(secondsLeft, pacer.SecondsLeft(secondTick), precision: 6);
    }
}
