using Content;
using Content.Plants;

namespace Play;

public class RegripTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.AddHose(683, 640, ground: 716);

    [Fact]
    public void A_hose_sprays_also_in_a_finger_that_has_let_go_and_taken_it_again_at_once()
    {
        Clickable nozzle = Part<Clickable>("Hose/Nozzle");
        Press(nozzle).Up();
        Press(nozzle).Rest(30);
        Assert.True(IsShown("Hose/Nozzle/Jet"));
    }
}
