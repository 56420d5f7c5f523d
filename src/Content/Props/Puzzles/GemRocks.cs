using Content.Fairies;
using static Content.Pictures.Campsite;

namespace Content.Puzzles;

/// <summary>
/// A pile of rocks with gems in it. The pick-axe breaks it blow by blow, and some time later one more makes it whole again.
/// </summary>
public static class GemRocks
{
    private const string ROCKS = "Rocks";
    private const float STAYS_OPEN = 6; // seconds

    private static readonly Puff _chips = new(
            "Rock chips",
            new(RockChip) { Count = 6, Size = 0.24f, Speed = 2.6f, Gravity = 0.9f, Seconds = 0.7f, Fan = 60, Spin = 200 });
    private static readonly Puff _dust = new("Rock dust", new(RockDust) { Count = 3, Size = 0.6f, Speed = 0.8f, Seconds = 0.8f, Fan = 70 });

    public static void AddGemRocks(this Stage room, float x, float y)
    {
        Piece pile = room.Stand("Gem rocks", x, y, shadow: 180);
        Piece[] looks = [.. (new Picture[] { Rocks1, Rocks2, Rocks3, Rocks4, Rocks5 }).Select(look => pile.Thing(look.Value.Name).Layers(look))];
        foreach (Piece closed in looks[..^1]) closed.Answers(Sounds.Drop.Stone).Pressed().Puffs(_dust, 0, -40);
        Piece open = looks[^1];
        open.Dispenses([.. Gems.Templates]).Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -60);
        pile.Add<CorvelleSecondRocks>().rocks = pile.FlipBook(looks).Looping();

        // While it lies open, there is time to take a gem.
        Piece lure = pile.Lure(ROCKS, 0, -100, 360, 260);
        open.When(open.GetOrAdd<MonoBehaviourEvents>().onEnable).Hides(lure).After(STAYS_OPEN).Shows(lure);
    }

    /// <summary>Held over the rocks, it strikes again and again.</summary>
    public static void AddPickAxe(this Stage room, float x, float y)
    {
        Piece striker = null!; // tilted over the rocks, it swings by itself
        Toy axe = room.Toy(CorvelleSecondRocks.PickAxeName, Stuff.Heavy, x, y, look => striker = look.Thing("Striker").Layers(Pickaxe))
            .StaysInItsPlace().ReactsOver(ROCKS, tilt: -20);
        EventSequencer striking = axe.Root.Add<EventSequencer>();
        striking.endBehaviour = EventSequencer.EndBehaviour.RewindAndPlay;
        axe.When(striking.AddStep(startDelay: 0.35f, endDelay: 0.5f)).Sounds(Sounds.Camp.Blow)
            .Swings(striker, degrees: 40, seconds: 0.5f).Puffs(_chips, 0, -90);

        DraggableInteractionsCustomizer reaction = axe.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        reaction.useSnapModule = false;
        reaction.started.Wire(striking.RewindAndPlay);
        reaction.ended.Wire(striking.RewindAndStop);
    }
}
