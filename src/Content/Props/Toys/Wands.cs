using Content.Art;
using Content.Beauty;
using static Content.Pictures.Playroom;
using static Framework.Extensions.SpecialSeeds.SpecialEffects;

namespace Content.Toys;

/// <summary>
/// A magic wand that colours things, and white pictures on the wall to use it on. At each tap, the wand takes the next colour of the
/// rainbow. It also colours the hair of people at whom it is held.
/// </summary>
public static class Wands
{
    private const float PICTURE_SPACING = 190; // pixels
    private const float SECONDS_TO_CHANGE_COLOR = 0.35f;

    private static readonly Asset<SocketTag> _enchanted = SocketTagValues.DefineTag("WAND");

    public static void AddWand(this Stage room, float x, float y)
    {
        Piece star = null!;
        Toy wand = room.AddToy("Wand", Stuff.Wood, x, y, look => star = look.Layers(WandStick).Put(WandStar, 0, -88));
        wand.SoundsWhenTapped(Sounds.Magic.Sparkle).HangsOnHooks().NoticedBy(_enchanted);

        // The wand keeps its present colour twice. Whatever reads the colour for people also changes somebody's hair, so pictures need one
        // of their own.
        DataHolderColor colorForPictures = wand.Root.Add<DataHolderColor>();
        DataHolderColor rainbow = star.Add<DataHolderColor>();
        DataHolderColor colorForPeople = wand.Look.AddGroup("Charge").Add<DataHolderColor>();
        colorForPictures.values = [Palette.Rainbow[0]];
        colorForPeople.values = [Palette.Rainbow[0]];
        rainbow.values = [.. Palette.Rainbow];
        SpecialSeeds spell = wand.Enchants(tinting, colorForPeople).Root.GetOrAdd<SpecialSeeds>();
        ActionSpriteTint starColor = star.Tinted(Palette.Rainbow[0]).Glowing().AddTint(SECONDS_TO_CHANGE_COLOR);

        // Each time that the rainbow is asked for a colour, it gives the next one, and passes it on to these.
        rainbow.WireRequested(color => colorForPictures.SetValue(color, 0, add: false))
            .WireRequested(color => starColor.SetExecuteColor(color))
            .WireRequested(color => colorForPeople.SetValue(color, 0, add: false))
            .WireRequested(color => spell.SetTintColor(color));
        wand.Tapped.Event.WireCall(() => rainbow.GetValue());
        wand.Tapped.Does(starColor.Execute).Puffs(Puff.Sparkles, 0, -88);
    }

    /// <summary>Adds three white pictures on the wall, which the wand colours.</summary>
    public static void AddWandPictures(this Stage room, float x, float y)
    {
        room.AddPicture("Butterfly", x, y, Butterfly, ButterflyDetail).Sounds(Sounds.Animal.Wings);
        room.AddPicture("Whale", x + PICTURE_SPACING, y + 30, Whale, WhaleDetail).Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops, -18, -60);
        room.AddPicture("Moon", x + 2 * PICTURE_SPACING, y, Moon, MoonDetail).Sounds(Sounds.Voice.Baby.Yawn);
    }

    /// <param name="white">The part that takes the colour.</param>
    /// <param name="detail">The lines and eyes in front of it, which keep their colours.</param>
    /// <returns>The moment at which a finger touches the picture.</returns>
    private static Moment AddPicture(this Stage room, string name, float x, float y, Picture white, Picture detail)
    {
        Piece picture = room.AddGroup(name, x, y);
        Piece look = picture.AddGroup("Look");
        Piece coloredPart = look.Put(white);
        look.Put(detail);
        picture.TakesColor(Board.Box(0, 0, width: 110, height: 110), _enchanted, coloredPart)
            .Wobbles(look).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles);
        return picture.Pressed().Swings(look);
    }
}
