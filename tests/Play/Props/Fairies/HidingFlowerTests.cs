using Content;
using Content.Fairies;

namespace Play;

/// <summary>
/// Tests of some flowers that open at a touch. A little fairy, who is "she" in the names of the tests, hides in one of them. When the child
/// has found her, she stays in the room.
/// </summary>
public class HidingFlowerTests() : PropTest(FurnishRoom)
{
    private const float SECONDS_UNTIL_SHE_LOOKS_OUT = 2;

    private static readonly Vector2 _awayFromFlowers = new(11, 6);

    private static Transform Fairy => Part<Transform>("Found fairy");

    private static Clickable[] Flowers => [.. All<Clickable>().Where(flower => flower.Name == "Hiding flower")];

    private static void FurnishRoom(Stage room) => room.AddHidingFlowers(300, 604, spacing: 160);

    [Theory, InlineData(false), InlineData(true)]
    public void She_is_in_one_of_them_and_once_she_is_found_in_none(bool isSlow)
    {
        Clickable? hidingPlace = null; // the flower after whose touch the fairy is there
        foreach (Clickable flower in Flowers)
        {
            Finger finger = Press(flower);
            if (isSlow) WaitSeconds(0.5f); // a long press opens a flower as well as a tap
            finger.Up();
            WaitSeconds(SECONDS_UNTIL_SHE_LOOKS_OUT);
            if (Fairy.GameObject.IsActiveInHierarchy) hidingPlace ??= flower;
        }
        Assert.NotNull(hidingPlace);
        Assert.Equal(hidingPlace.Transform.X, Fairy.X, 0.01f);
        Assert.InRange(MeasureMovement(() => Fairy.Y), 0.05f, 0.11f); // she hovers there

        // From now on, she isn't in any flower, but where the child has left her.
        Carry(Toy("Found fairy"), _awayFromFlowers);
        Restart();
        foreach (Clickable flower in Flowers) Tap(flower);
        WaitSeconds(SECONDS_UNTIL_SHE_LOOKS_OUT);
        AssertNear(_awayFromFlowers, Fairy.PositionXY, within: 0.2f);
    }
}
