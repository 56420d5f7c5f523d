using Content;
using Content.Games;

namespace Play;

public class TunnelTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddTunnel(683, 640);

    [Fact]
    public void The_dinosaur_looks_over_the_hill_and_hides_again()
    {
        Tap("Tunnel");
        Assert.True(IsShown("Tunnel/t-rex"));
        WaitSeconds(2.5f);
        Assert.False(IsShown("Tunnel/t-rex"));
    }
}
