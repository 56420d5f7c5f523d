using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A playground slide with a tower. People and toys slide down it.</summary>
public static class Slides
{
    // The saved names by which the component finds the chute, from which people slide down, and its foot.
    private const string CHUTE = "Slide";
    private const string FOOT = "Slide/Foot";

    // The game finds this field by itself.
    private static readonly Fitting _sliding = Fitting.AtEachVisit<CorvelleFirstSlide>(CHUTE, (slide, props) =>
    {
        slide.endPoint = props.Find<Transform>(FOOT);
        slide.slideSound = Sounds.Playground.Slide;
        slide.duration = 0.9f; // seconds
        slide.easetype = Ease.InOutSine;
    });

    /// <summary>Adds the slide by the middle of its foot.</summary>
    /// <returns>The platform of the tower, for things.</returns>
    public static Surface AddSlide(this Stage room, float x, float y)
    {
        Piece slide = room.AddFurniture("Slide", x, y).CastsShadow(radiusX: 280, radiusY: 12, x: -20).Layers(SlideBack).IgnoredByLamps();
        Surface platform = slide.AddShelf(left: -226, right: -96, y: -148);

        // People stand in the tower. All have their hips at its point, so that grown-ups fit under the roof. The tower's front hides their
        // feet. The zone reaches down to the ground: somebody who is let go there would otherwise stand behind the tower, with their face
        // behind its rail.
        Piece hips = slide.AddGroup("Tower", -161, -192);
        Holder tower = new Holder(hips, Board.Box(0, -36, width: 130, height: 320), SocketTagValues.AREA_CHARACTER_STANDING);
        tower.RequiresExactAim().HidesAbove(234); // no hat sticks out of the roof

        slide.Layers(SlideFront).AddSnowOnRoof(left: -268, right: -42, eavesY: -424, ridgeY: -538)
            .TouchArea(-155, -210, width: 170, height: 420).WobblesWhenPressed(Sounds.Tap.Metal);

        // In front of the slide's side. Behind it, the riders' legs would show below it.
        slide.AddChute(top: (-50, -156), foot: (300, -40));

        slide.AddTouchAreas();
        return platform;
    }

    /// <summary>Lets three parts of the picture answer touches: the steering wheel at the tower, the roof, and the run.</summary>
    private static void AddTouchAreas(this Piece slide)
    {
        Piece wheel = slide.AddGroup("Wheel", -154, -102).TouchArea(0, 0, width: 128, height: 70);
        wheel.Pulled().Sounds(Sounds.Vehicle.TruckHorn).Puffs(Puff.Notes);
        Piece roof = slide.AddGroup("Roof", -155, -490).TouchArea(0, 0, width: 150, height: 120);
        roof.Pressed().Sounds(Sounds.ToyMusic.Trumpet).Puffs(Puff.Confetti);
        Piece run = slide.AddGroup("Run", 120, -60).TouchArea(0, 0, width: 280, height: 100);
        run.Pressed().Sounds(Sounds.Playground.Slide).Wobbles(slide);
    }

    /// <summary>
    /// Adds a seat at the top of a slide, from which people and toys slide down to its foot. A place can have only one such slide, because
    /// it is found by its name.
    /// </summary>
    /// <param name="top">Where people sit down, in pixels from the pivot of the slide.</param>
    /// <param name="foot">Where they get off, in pixels from the pivot of the slide.</param>
    /// <returns>The seat.</returns>
    internal static Holder AddChute(this Piece slide, (float X, float Y) top, (float X, float Y) foot)
    {
        Piece chute = slide.AddGroup("Chute").FindableAs(CHUTE);
        slide.AddGroup("Foot", foot.X, foot.Y).FindableAs(FOOT);
        return new Holder(
            chute.AddGroup("Top", top.X, top.Y), Board.Box(10, -50, width: 170, height: 260), [.. Tags.Sitting, SocketTagValues.SHELF])
            .RequiresExactAim().ReceivesWithSound(Sounds.Handling.Sit);
    }
}
