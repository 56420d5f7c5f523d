using static Content.Pictures.LivingRoom;

namespace Content.Games;

/// <summary>A die, which a tap or a fall throws.</summary>
public static class ToyDice
{
    private const int AT_FIRST = 4; // of its faces: a five

    public static readonly ToyKind Die = new(Die5, Stuff.Plastic, 0, Sounds.Tap.Rattle) { Name = "Die", Powers = FallsOnAnyFace };

    private static void FallsOnAnyFace(Toy die)
    {
        ActionSpriteAnimator faces = die.FirstPicture.FlipBook(Die1, Die2, Die3, Die4, Die5, Die6);
        faces.currentIndex = AT_FIRST;
        die.Root.BeforeComingBack()?.Event.WireCall(() => faces.Display(AT_FIRST, 0));

        ActionMath chance = die.Root.Add<ActionMath>();
        DynamicGetObject drawn = die.Root.Add<DynamicGetObject>();
        drawn.objectProvider = Wiring.Get(() => chance.GetRandom(0, faces.AnimationStatesCount));
        foreach (Moment thrown in new Moment[] { die.Tapped.Hops().Spins(), die.Landed })
            thrown.Event.WireCall(() => faces.Display(drawn.Supplied<int>(), 0));
    }
}
