using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Copper pans and spoons on a rail, and a copper pot in which a frog lives.</summary>
public static class CopperThings
{
    private const float HOOK_SPACING = 64; // pixels

    /// <summary>Adds a rail with five things, which sound higher from left to right.</summary>
    public static void AddPanRail(this Stage room, float x, float y)
    {
        Piece rail = room.AddGroup("Pan rail", x, y).Layers(PanRail);
        Picture[] things = [CopperPan, CopperLadle, CopperPan, CopperWhisk, CopperLadle];
        foreach ((int i, Picture thing) in things.Index())
        {
            Toy hung = Toy.FromPicture(thing, Stuff.Metal).SoundsWhenTapped(Sounds.CastleKitchen.Copper[i]).HangsOnHooks().GrippedAt(0, 14);
            hung.Tapped.Swings(degrees: 9);
            rail.AddToolHook((i - 2) * HOOK_SPACING, 10).AddToy(hung);
        }
    }

    /// <summary>Makes a pot with a frog in it. After a tap the frog looks out from under the lid. It eats food that is put in.</summary>
    public static Toy NewPot()
    {
        Piece frog = null!;
        Piece lid = null!;
        var pot = new Toy("Copper pot", Stuff.Metal, look =>
        {
            frog = look.AddGroup("Frog", 0, -8);
            frog.Put(Icons.Frog).ScaledToHeight(50);
            look.Put(CopperPot).Scaled(0.9f);
            lid = look.AddGroup("Lid", 0, -58);
            lid.Put(CopperPotLid).Scaled(0.9f);
        });
        Switch looksOut = pot.Root.AddSwitch().Moves(frog, 0, -42).Moves(lid, 0, -54).LetsFingersTake(frog);
        looksOut.TurnsOffAfter(Lodgers.SECONDS_TO_LOOK_OUT);
        pot.SoundsWhenTapped(Sounds.Animal.Frog).Tapped.TurnsOn(looksOut);
        Holder inside = pot.Root.AddContainer(0, -10, width: 110, reachAbove: 120).TakesOnly(SocketTagValues.CONSUME_FOOD).WithoutPreview()
            .Swallows();
        inside.HeldOver.TurnsOn(looksOut);
        inside.GivenByFinger.Puffs(Puff.Hearts, 0, -110);
        return pot;
    }
}
