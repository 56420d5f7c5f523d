using Content;
using Content.Shops;

namespace Play;

public class HangingSignTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddShopSign(683, 196);

    [Fact]
    public void It_swings_within_its_limits_also_after_a_return()
    {
        LeaveAndComeBack();
        Transform sign = Part<Transform>("Shop sign/Board");
        Vector2 hinge = sign.PositionXY;
        Press(Part<Clickable>("Shop sign")).Up();

        float widest = 0;
        for (int tick = 0; tick < 60; tick++)
        {
            Tick();
            widest = MathF.Max(widest, MathF.Abs(TiltOf(sign)));
        }

        Assert.InRange(widest, 20, 55);
        Assert.InRange(Vector2.Distance(hinge, sign.PositionXY), 0, 0.02f);
    }
}
