using Content.Fairies;
using static Content.Pictures.Campsite;

namespace Content.Puzzles;

/// <summary>
/// A pile of rocks with gems inside. A pickaxe that is held over the pile breaks it blow by blow, until a child can take the gems. One more
/// blow, some seconds later, makes the pile whole again.
/// </summary>
public static class GemRocks
{
    private const string ROCKS = "Rocks"; // the name of the lure over which the pickaxe strikes
    private const float SECONDS_FOR_GEMS = 6; // for which the pickaxe can't close an open pile
    private const float SECONDS_BEFORE_BLOW = 0.35f;
    private const float SECONDS_AFTER_BLOW = 0.5f;

    private static readonly Puff _chips = new(
        "Rock chips",
        new(RockChip)
        {
            Count = 6,
            Size = 0.24f,
            Speed = 2.6f,
            Gravity = 0.9f,
            Seconds = 0.7f,
            SpreadDegrees = 60,
            SpinDegreesPerSecond = 200,
        });

    private static readonly Puff _dust = new(
        "Rock dust",
        new(RockDust)
        {
            Count = 3,
            Size = 0.6f,
            Speed = 0.8f,
            Seconds = 0.8f,
            SpreadDegrees = 70,
        });

    /// <summary>Adds the pile by the middle of its foot.</summary>
    public static void AddGemRocks(this Stage room, float x, float y)
    {
        Piece pile = room.AddFurniture("Gem rocks", x, y, shadowRadius: 180);
        Picture[] pictures = [Rocks1, Rocks2, Rocks3, Rocks4, Rocks5]; // from whole to open
        Piece[] looks = [.. pictures.Select(picture => pile.AddGroup(picture.Value.Name).Layers(picture))];
        Piece[] shut = looks[..^1];
        Piece open = looks[^1];
        foreach (Piece look in shut) look.WobblesWhenPressed(Sounds.Drop.Stone).Pressed().Puffs(_dust, 0, -40);
        open.Dispenses([.. Gems.Templates]).Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -60);
        pile.Add<CorvelleSecondRocks>().rocks = pile.AddPartStepAnimation(looks).Looping(); // each blow of the pickaxe shows the next look

        // The pickaxe strikes only where it finds the lure. So it leaves an open pile alone for a while, and the child can take gems.
        Piece lure = pile.AddLure(ROCKS, 0, -100, width: 360, height: 260);
        Moment opened = open.When(open.GetOrAdd<MonoBehaviourEvents>().onEnable);
        opened.Hides(lure).After(SECONDS_FOR_GEMS).Shows(lure);
    }

    /// <summary>Adds the pickaxe. It strikes by itself, again and again, while it is held over the rocks.</summary>
    public static void AddPickAxe(this Stage room, float x, float y)
    {
        // CorvelleSecondRocks finds the pickaxe by its name, and listens to the first step of its sequence.
        Toy axe = room.AddToy(CorvelleSecondRocks.PickAxeName, Stuff.Heavy, x, y, look => look.AddGroup("Striker").Layers(Pickaxe))
            .ReturnsHome().TiltsOverLure(ROCKS, tilt: -20);
        Piece striker = axe.Look.Parts[0];
        EventSequencer striking = axe.Root.Add<EventSequencer>();
        striking.endBehaviour = EventSequencer.EndBehaviour.RewindAndPlay;
        Moment blow = axe.When(striking.AddStep(SECONDS_BEFORE_BLOW, SECONDS_AFTER_BLOW));
        blow.Sounds(Sounds.Camp.PickaxeHits).Swings(striker, degrees: 40, seconds: 0.5f).Puffs(_chips, 0, -90);

        DraggableInteractionsCustomizer reaction = axe.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        reaction.useSnapModule = false; // the pickaxe stays at the finger, rather than slip to the middle of the lure
        reaction.started.Wire(striking.RewindAndPlay);
        reaction.ended.Wire(striking.RewindAndStop);
    }
}
