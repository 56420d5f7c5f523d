namespace Desktop.Tests;

/// <summary>Tests when the next tick of the game is due, at ten ticks a second.</summary>
public class TickPacerTests
{
    /// <param name="secondTick">When the second tick begins. It was due at 5.1 seconds.</param>
    /// <param name="secondsLeft">The time from then to the third tick.</param>
    [Theory]
    [InlineData(5.102, 0.098)] // a little late: the third tick comes at 5.2 seconds all the same
    [InlineData(7.0, 0.1)] // after a stall: the ticks that were missed aren't made up for
    public void The_next_tick_is_due(double secondTick, double secondsLeft)
    {
        var pacer = new TickPacer();
        pacer.BeginTick(5, ticksPerSecond: 10);
        pacer.BeginTick(secondTick, ticksPerSecond: 10);
        Assert.Equal(secondsLeft, pacer.SecondsLeft(secondTick), precision: 6);
    }
}
