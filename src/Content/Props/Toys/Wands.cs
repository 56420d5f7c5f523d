using Content.Art;
using Content.Beauty;
using static Content.Pictures.Playroom;
using static Framework.Extensions.SpecialSeeds.SpecialEffects;

namespace Content.Toys;

/// <summary>
/// A magic wand that colours things, and white pictures on the wall to use it on. At each tap, the wand takes the next colour of the
/// rainbow. It also dyes the hair of people at whom it is held, and colours them from head to foot for a while.
/// </summary>
public static class Wands
{
    private const float PICTURE_SPACING = 190; // pixels
    private const float SECONDS_TO_CHANGE_COLOR = 0.35f;

    private static readonly Asset<SocketTag> _wandTag = SocketTagValues.DefineTag("WAND");

    /// <summary>Adds a wand that lies at this position.</summary>
    public static void AddWand(this Stage room, float x, float y)
    {
        Piece star = null!; // set while the toy adds its pictures
        Toy wand = room.AddToy("Wand", Stuff.Wood, x, y, look => star = look.Layers(WandStick).Put(WandStar, 0, -88));
        wand.SoundsWhenTapped(Sounds.Magic.Sparkle).HangsOnHooks().NoticedBy(_wandTag);

        // All colours are in the rainbow. The one that the wand has now is also kept by four others: for pictures on the wall, for hair,
        // for the spell on people, and for the star itself. Pictures can't share the colour for hair, because whoever reads that one dyes
        // somebody's hair.
        DataHolderColor colorForPictures = wand.Root.Add<DataHolderColor>();
        DataHolderColor rainbow = star.Add<DataHolderColor>();
        DataHolderColor colorForHair = wand.Look.AddGroup("Charge").Add<DataHolderColor>();
        colorForPictures.values = [Palette.Rainbow[0]];
        colorForHair.values = [Palette.Rainbow[0]];
        rainbow.values = [.. Palette.Rainbow];

        wand.Enchants(tinting, colorForHair);
        SpecialSeeds spell = wand.GameObject.GetRequiredComponent<SpecialSeeds>(); // colours the whole person for a while
        ActionSpriteTint starColor = star.Tinted(Palette.Rainbow[0]).Glowing().AddTint(SECONDS_TO_CHANGE_COLOR);

        // Each colour that is read from the rainbow is passed on to these four. A tap reads the next one, just to pass it on.
        rainbow.WireRequested(color => colorForPictures.SetValue(color, index: 0, add: false))
            .WireRequested(color => starColor.SetExecuteColor(color))
            .WireRequested(color => colorForHair.SetValue(color, index: 0, add: false))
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

    /// <summary>Adds a white picture that takes the colour of the wand.</summary>
    /// <param name="white">The part that takes the colour.</param>
    /// <param name="detail">The lines and eyes in front of it, which keep their colours.</param>
    /// <returns>The moment at which a finger touches the picture.</returns>
    private static Moment AddPicture(this Stage room, string name, float x, float y, Picture white, Picture detail)
    {
        Piece picture = room.AddGroup(name, x, y);
        Piece look = picture.AddGroup("Look");
        Piece coloredPart = look.Put(white);
        look.Put(detail);
        picture.TakesColor(Board.Box(0, 0, width: 110, height: 110), _wandTag, coloredPart)
            .Wobbles(look).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles);
        return picture.Pressed().Swings(look);
    }
}
