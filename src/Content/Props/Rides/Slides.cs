using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A slide, down which people and toys go alike.</summary>
public static class Slides
{
    private const string SLIDE = "Slide";
    private const string FOOT = "Slide/Foot";

    private static readonly Fitting _sliding = Fitting.AtEachVisit<CorvelleFirstSlide>(SLIDE, (slide, props) =>
    {
        slide.endPoint = props.Find<Transform>(FOOT);
        slide.slideSound = Sounds.Playground.Slide;
        slide.duration = 0.9f;
        slide.easetype = Ease.InOutSine;
    });

    /// <returns>Its platform.</returns>
    public static Surface AddSlide(this Stage room, float x, float y)
    {
        Piece slide = room.Stand(SLIDE, x, y).Shadow(280, 12, x: -20).Layers(SlideBack).IgnoredByLamps();
        Surface platform = slide.Shelf(-226, -96, -148);

        // It reaches down to the ground, where somebody let go behind the tower would stand with the face behind its rail.
        // By the hips, so that grown-ups look out below the roof: its side hides how deep they stand.
        new Holder(slide.Thing("Tower", -161, -192), Board.Box(0, -36, 130, 320), SocketTagValues.AREA_CHARACTER_STANDING)
            .TakesByPivot().EndsAbove(234);

        slide.Layers(SlideFront).SnowOnRoof(-268, -42, eavesY: -424, ridgeY: -538)
            .TouchArea(-155, -210, 170, 420).Answers(Sounds.Tap.Metal);

        slide.AddChute((-50, -156), (300, -40)); // before its side, or a rider's legs would show through underneath

        slide.Thing("Wheel", -154, -102).TouchArea(0, 0, 128, 70).Pulled().Sounds(Sounds.Vehicle.TruckHorn).Puffs(Puff.Notes);
        slide.Thing("Roof", -155, -490).TouchArea(0, 0, 150, 120).Pressed().Sounds(Sounds.Play.Trumpet).Puffs(Puff.Confetti);
        slide.Thing("Run", 120, -60).TouchArea(0, 0, 280, 100).Pressed().Sounds(Sounds.Playground.Slide).Wobbles(slide);
        return platform;
    }

    /// <summary>Adds what a room has one of: a seat at the top, from which everything slides to the foot and falls off.</summary>
    internal static Holder AddChute(this Piece slide, (float X, float Y) top, (float X, float Y) foot)
    {
        Piece chute = slide.Thing("Chute").FindableAs(SLIDE);
        slide.Thing("Foot", foot.X, foot.Y).FindableAs(FOOT);
        return new Holder(
            chute.Thing("Top", top.X, top.Y), Board.Box(10, -50, 170, 260), [.. Tags.Sitting, SocketTagValues.SHELF])
            .TakesByPivot().Sounding(Sounds.Handle.Sit);
    }
}
