using Framework.Custom;
using static Content.Pictures.Playground;

namespace Content;

/// <summary>The slide and the see-saw. They are saved with their riders, and fitted at each visit with what moves them.</summary>
internal static class PlaygroundSlideAndSeeSaw
{
    private const string SLIDE = "Slide", FOOT = "Slide/Foot", SEE_SAW = "See-saw", PLANK = "See-saw/Plank";
    private const string LEFT_ARM = "See-saw/Left arm", RIGHT_ARM = "See-saw/Right arm";
    private const string LEFT_SEAT = "See-saw/Left seat", RIGHT_SEAT = "See-saw/Right seat";
    private const float AXLE = 72, SEATS_OUT = 180, SEATS_ABOVE_PLANK = 18;
    private const float LEVERAGE = 2.4f; // the arms' own way would hardly tilt so long a plank

    /// <summary>People and toys go down it alike.</summary>
    public static void AddSlide(this Stage room, float x, float y)
    {
        Piece slide = room.Stand(SLIDE, x, y).Shadow(280, 12, x: -20).Layers(SlideBack).BeyondLamps();
        slide.Shelf(-226, -96, -148).Toy(Icons.Telescope, Stuff.Plastic, -164, high: 76).Says(Sounds.Magic.Sparkle);
        slide.Layers(SlideFront).SnowOnRoof(-268, -42, eavesY: -424, ridgeY: -538)
            .TouchArea(-155, -210, 170, 420).Answers(Sounds.Tap.Metal);

        // Before its side, or a rider's legs would show through underneath.
        Piece chute = slide.Thing("Chute").Marked(SLIDE);
        new Holder(chute.Thing("Top", -50, -156), Board.Box(10, -50, 170, 260), [.. Tags.Sitting, SocketTagValues.SHELF])
            .Choosy().Sounding(Sounds.Handle.Sit);
        slide.Thing("Foot", 250, -46).Marked(FOOT);

        slide.Thing("Wheel", -154, -102).TouchArea(0, 0, 128, 70).Pressed().Sounds(Sounds.Vehicle.TruckHorn).Puffs(Puff.Notes);
        slide.Thing("Roof", -155, -490).TouchArea(0, 0, 150, 120).Pressed().Sounds(Sounds.Play.Trumpet).Puffs(Puff.Confetti);
        slide.Thing("Run", 120, -60).TouchArea(0, 0, 280, 100).Pressed().Sounds(Sounds.Playground.Slide).Wobbles(slide);
    }

    public static void FitSlide(this Fittings props) => props.Add<CorvelleFirstSlide>(SLIDE, slide =>
    {
        (slide.endPoint, slide.slideSound) = (props.Find<Transform>(FOOT), Sounds.Playground.Slide);
        (slide.duration, slide.easetype) = (0.9f, Ease.InOutSine);
    });

    /// <summary>Ravi waits for somebody to play with.</summary>
    public static void AddSeeSaw(this Stage room, float x, float y)
    {
        const float LEVEL = (CorvelleFirstSeeSaw.RAISED + CorvelleFirstSeeSaw.LOWERED) / 2;

        Piece seeSaw = room.Stand(SEE_SAW, x, y, shadow: 150).Marked(SEE_SAW);
        seeSaw.Put(SeeSawBoard, 0, -AXLE).Marked(PLANK);
        Piece arms = seeSaw.Thing("Arms", 0, Board.Pixels(LEVEL) * LEVERAGE - AXLE - SEATS_ABOVE_PLANK).Scaled(LEVERAGE);
        arms.AddArm("Left", LEFT_ARM, -SEATS_OUT).Marked(LEFT_SEAT);
        Holder right = arms.AddArm("Right", RIGHT_ARM, SEATS_OUT);
        right.Marked(RIGHT_SEAT);
        right.Person(Cast.Ravi);

        Piece foot = seeSaw.Put(SeeSawFoot);
        seeSaw.TouchArea(0, -50, 300, 100).Pressed().Wobbles(foot).Sounds(Sounds.Playground.SeeSaw);
    }

    public static void FitSeeSaw(this Fittings props) => props.Add<CorvelleFirstSeeSaw>(SEE_SAW, seeSaw =>
    {
        (seeSaw.leftArm, seeSaw.rightArm) = (props.Find<Transform>(LEFT_ARM), props.Find<Transform>(RIGHT_ARM));
        (seeSaw.leftSocket, seeSaw.rightSocket) = (props.Find<Socket>(LEFT_SEAT), props.Find<Socket>(RIGHT_SEAT));
        (seeSaw.plank, seeSaw.easeType, seeSaw.loopSound) =
            (props.Find<Transform>(PLANK), Ease.InOutSine, Sounds.Playground.SeeSaw);
    });

    private static Holder AddArm(this Piece arms, string name, string mark, float x)
    {
        Holder seat = arms.Thing(name, x / LEVERAGE, -Board.Pixels(CorvelleFirstSeeSaw.RAISED)).Marked(mark)
            .Thing("At full size").Scaled(1 / LEVERAGE).Seat(0, 0, width: 150);
        seat.Own<SortingGroup>().SortingOrder = (int)Depth.Held + 1; // asked before the hands of those who swing behind it
        return seat;
    }
}
