using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>A booth on the sea bed, made of a shell. Its two buttons give the person who floats in it another fish tail.</summary>
public static class TailBooths
{
    // The names by which the booth finds its parts.
    private const string BOOTH = "Tail booth";
    private const string SEAT = "Tail booth/Seat";
    private const string GLASS = "Tail booth/Bubbles";
    private const string LEFT_BUTTON = "Tail booth/Left";
    private const string RIGHT_BUTTON = "Tail booth/Right";
    private const string LEFT_FOAM = "Tail booth/Left foam";
    private const string RIGHT_FOAM = "Tail booth/Right foam";

    // Pixels from the middle of the booth's foot.
    private const float BUTTON_X = 158; // to the left and to the right
    private const float BUTTON_Y = -92;
    private const float FOAM_X = 50; // to the left and to the right
    private const float TAIL_END_Y = 50; // the tip of a person's tail when they are put into the booth; then they float up a little

    private static readonly Puff _foam =
        new("Booth foam",
            new(Pictures.Bathroom.Bubble1) { Count = 6, Size = 0.55f, Speed = 2.2f, Seconds = 1.5f, SpreadDegrees = 20, SortingOrder = 1 });

    // Adds the component that changes tails, at each visit. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _changing = Fitting.AtEachVisit<CorvelleFirstTailChanger>(BOOTH, (booth, props) =>
    {
        booth.socket = props.Find<Socket>(SEAT);
        booth.leftButton = props.Find<Clickable>(LEFT_BUTTON);
        booth.rightButton = props.Find<Clickable>(RIGHT_BUTTON);
        booth.leftPs = props.Find<ParticleSystemEntity>(LEFT_FOAM);
        booth.rightPs = props.Find<ParticleSystemEntity>(RIGHT_FOAM);
        booth.blocker = props.Find<BoxCollider2D>(GLASS);
        booth.bubblesSound = Sounds.SeaBed.Foam;
        booth.sound = Sounds.Magic.Success;
    });

    /// <returns>The place of the person in the booth.</returns>
    public static Holder AddTailBooth(this Stage room, float x, float y)
    {
        Piece booth = room.AddFurniture(BOOTH, x, y, shadowRadius: 190).FindableAs(BOOTH).Layers(TailBoothBack);
        booth.WobblesWhenTapped(Sounds.Magic.Sparkle);
        Holder seat = booth.AddFoothold(0, TAIL_END_Y).TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);
        seat.FindableAs(SEAT).Named("Seat"); // despite this name, people stand here: if they sat, one would hardly see their tails
        booth.AddFoam(LEFT_FOAM, -FOAM_X);
        booth.AddFoam(RIGHT_FOAM, FOAM_X);

        // This covers the person during a change, so that no finger can take them out.
        booth.AddGroup("Bubbles").TouchArea(0, -190, width: 250, height: 380).FindableAs(GLASS).Pressed().Sounds(Sounds.Tap.Pop);
        booth.Put(TailBoothFront);
        booth.AddRoundButton(TailBoothButtonLeft, TailBoothButtonLeftPressed, -BUTTON_X, BUTTON_Y).Owner.FindableAs(LEFT_BUTTON);
        booth.AddRoundButton(TailBoothButtonRight, TailBoothButtonRightPressed, BUTTON_X, BUTTON_Y).Owner.FindableAs(RIGHT_BUTTON);
        return seat;
    }

    /// <summary>Adds a spring of foam, which runs for about as long as a change takes.</summary>
    private static void AddFoam(this Piece booth, string name, float x)
    {
        ParticleSystemEntity foam = _foam.AddTo(booth.AddGroup("Foam", x, -40).FindableAs(name));
        foam.duration = 1.6f; // seconds
        foam.rate = new Vector2(14); // bubbles a second
    }
}
