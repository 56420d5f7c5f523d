using Content.Art;
using Content.Beauty;
using static Content.Pictures.Playroom;
using static Framework.Extensions.SpecialSeeds.SpecialEffects;

namespace Content.Toys;

/// <summary>A wand that takes the next colour at each tap, and white pictures that it colours, as it does people.</summary>
public static class Wands
{
    private const float PICTURE_EVERY = 190; // pixels
    private const float COLOURS_IN = 0.35f; // seconds

    private static readonly Asset<SocketTag> _enchanted = SocketTagValues.DefineTag("WAND");

    public static void AddWand(this Stage room, float x, float y)
    {
        Piece star = null!;
        Toy wand = room.Toy("Wand", Stuff.Wood, x, y, look => star = look.Layers(WandStick).Put(WandStar, 0, -88));
        wand.Says(Sounds.Magic.Sparkle).Hangs().HoversOver(_enchanted);

        DataHolderColor charge = wand.Root.Add<DataHolderColor>();
        DataHolderColor rainbow = star.Add<DataHolderColor>();
        DataHolderColor forPeople = wand.Look.Thing("Charge").Add<DataHolderColor>(); // what reads the other one colours a picture
        charge.values = [Palette.Rainbow[0]];
        forPeople.values = [Palette.Rainbow[0]];
        rainbow.values = [.. Palette.Rainbow];
        SpecialSeeds spell = wand.Enchants(tinting, forPeople).Root.GetOrAdd<SpecialSeeds>();
        ActionSpriteTint shine = star.Tinted(Palette.Rainbow[0]).Glowing().Dye(COLOURS_IN);
        rainbow.WireRequested(colour => charge.SetValue(colour, 0, add: false)).WireRequested(colour => shine.SetExecuteColor(colour))
            .WireRequested(colour => forPeople.SetValue(colour, 0, add: false)).WireRequested(colour => spell.SetTintColor(colour));
        wand.Tapped.Event.WireCall(() => rainbow.GetValue());
        wand.Tapped.Does(shine.Execute).Puffs(Puff.Sparkles, 0, -88);
    }

    public static void AddWandPictures(this Stage room, float x, float y)
    {
        room.AddPicture("Butterfly", x, y, Butterfly, ButterflyDetail).Sounds(Sounds.Animal.Wings);
        room.AddPicture("Whale", x + PICTURE_EVERY, y + 30, Whale, WhaleDetail).Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops, -18, -60);
        room.AddPicture("Moon", x + 2 * PICTURE_EVERY, y, Moon, MoonDetail).Sounds(Sounds.Voice.Baby.Yawn);
    }

    /// <returns>The touch of a finger.</returns>
    private static Moment AddPicture(this Stage room, string name, float x, float y, Picture white, Picture detail)
    {
        Piece picture = room.Thing(name, x, y);
        Piece look = picture.Thing("Look");
        Piece blank = look.Put(white);
        look.Put(detail);
        picture.TakesColor(Board.Box(0, 0, 110, 110), _enchanted, blank)
            .Wobbles(look).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles);
        return picture.Pressed().Swings(look);
    }
}
