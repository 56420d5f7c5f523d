using static Content.Pictures.Gifts;

namespace Content;

/// <summary>
/// Three daily gifts of the game under the sea. Once a child has collected one, it appears at the seaside end of the street.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the street. The submarine and the lighthouse come in a bubble in the air, and the
/// crab grows on the ground.
/// </remarks>
internal static class StreetGifts
{
    public static void AddStreetGifts(this Stage room)
    {
        AddSubmarine(room, 9180, 410);
        AddCrab(room, 10300, 668);
        AddLighthouse(room, 9600, 410);
    }

    /// <summary>Adds a toy submarine whose propeller turns at a tap.</summary>
    private static void AddSubmarine(Stage room, float x, float y)
    {
        const float PROPELLER_X = 92;
        const float PROPELLER_Y = -44;

        Piece propeller = null!; // set by the lambda below, which lays out the toy
        var submarine = new Toy("Submarine", Stuff.Metal, look =>
        {
            look.Put(Submarine);
            propeller = look.Put(SubmarinePropeller, PROPELLER_X, PROPELLER_Y);
        });
        submarine.SoundsWhenTapped(Sounds.Water.Bubbles).Tapped.Spins(propeller, turns: 3).Puffs(Puff.Bubbles, PROPELLER_X, PROPELLER_Y);
        room.AddGiftBubble(submarine, SeaGifts.Submarine, x, y);
    }

    /// <summary>Adds a toy crab whose wheels turn while it is moved.</summary>
    private static void AddCrab(Stage room, float x, float y)
    {
        Piece[] wheels = []; // set by the lambda below, which lays out the toy
        room.AddToy("Crab", Stuff.Wood, x, y, look =>
        {
            look.Put(Crab);
            wheels = [look.Put(CrabWheel, -34, -12), look.Put(CrabWheel, 34, -12)];
        }).Rolls(wheels).SoundsWhenTapped(Sounds.Tap.Rattle).BecomesDailyGift(SeaGifts.Crab);
    }

    /// <summary>Adds a toy lighthouse. A tap turns its light on and off.</summary>
    private static void AddLighthouse(Stage room, float x, float y)
    {
        // Both are set by the lambda below, which lays out the toy.
        Piece dark = null!;
        Piece lit = null!;
        var lighthouse = new Toy("Lighthouse", Stuff.Wood, look =>
        {
            dark = look.Put(LighthouseOff);
            lit = look.AddGroup("Lit").Glowing();
            lit.Put(LighthouseBeam).IgnoredByFingers().MadeOfLight();
            lit.Put(LighthouseOn);
        });

        lighthouse.SoundsWhenTapped(Sounds.Switch.Lamp);
        Switch shining = lighthouse.Root.AddSwitch().Hides(dark).Shows(lit).Shows(lit.AddLight(0, -110, size: 0.5f));
        lighthouse.Tapped.Flips(shining);
        room.AddGiftBubble(lighthouse, SeaGifts.Lighthouse, x, y);
    }
}
