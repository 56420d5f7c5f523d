using Content;
using Content.Fairies;

namespace Play;

public class HidingFlowerTests() : PropTest(FurnishRoom)
{
    private const float LOOKS_OUT_IN = 2; // seconds

    private static Transform Fairy => Part<Transform>("Found fairy");

    private static Clickable[] Flowers => [.. All<Clickable>().Where(flower => flower.Name == "Hiding flower")];

    private static void FurnishRoom(Stage room) => room.AddHidingFlowers(300, 604, spacing: 160);

    [Theory, InlineData(false), InlineData(true)]
    public void She_is_in_one_of_them_and_once_she_is_found_in_none(bool isSlow)
    {
        Vector2? foundAt = null;
        foreach (Clickable flower in Flowers)
        {
            Finger finger = Press(flower);
            if (isSlow) WaitSeconds(0.5f);
            finger.Up();
            WaitSeconds(LOOKS_OUT_IN);
            if (!Fairy.GameObject.IsActiveInHierarchy) continue;
            foundAt ??= flower.Transform.PositionXY;
        }
        Assert.NotNull(foundAt);
        Assert.Equal(foundAt.Value.X, Fairy.X, 0.01f);
        Assert.InRange(MeasureMovement(() => Fairy.Y), 0.05f, 0.11f);

        Carry(Toy("Found fairy"), new Vector2(11, 6));
        Restart();
        foreach (Clickable flower in Flowers) Tap(flower);
        WaitSeconds(LOOKS_OUT_IN);
        AssertNear(new Vector2(11, 6), Fairy.PositionXY, within: 0.2f);
    }
}
