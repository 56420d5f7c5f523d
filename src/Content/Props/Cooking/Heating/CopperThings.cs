using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Copper pans and spoons on a rail, and a copper pot in which a frog lives.</summary>
public static class CopperThings
{
    private const float HOOK_SPACING = 64; // pixels

    /// <summary>Adds a rail with five things, whose notes rise from left to right.</summary>
    public static void AddPanRail(this Stage room, float x, float y)
    {
        Piece rail = room.AddGroup("Pan rail", x, y).Layers(PanRail);
        Picture[] things = [CopperPan, CopperLadle, CopperPan, CopperWhisk, CopperLadle];
        float leftHookX = -(things.Length - 1) / 2f * HOOK_SPACING;
        foreach ((int i, Picture thing) in things.Index())
        {
            Toy hung = Toy.FromPicture(thing, Stuff.Metal).SoundsWhenTapped(Sounds.CastleKitchen.CopperPans[i])
                .HangsOnHooks().GrippedAt(0, 14);
            hung.Tapped.Swings(degrees: 9);
            rail.AddToolHook(leftHookX + i * HOOK_SPACING, 10).AddToy(hung);
        }
    }

    /// <summary>Makes a pot with a frog in it. After a tap the frog looks out from under the lid. It eats food that is put in.</summary>
    public static Toy NewPot()
    {
        (Toy pot, (Piece frog, Piece lid)) = Toy.WithParts("Copper pot", Stuff.Metal, AddPotWithFrog);
        Switch looksOut = pot.Root.AddSwitch().Moves(frog, x: 0, y: -42).Moves(lid, x: 0, y: -54).LetsFingersTake(frog);
        looksOut.TurnsOffAfter(Lodgers.SECONDS_TO_LOOK_OUT);
        pot.SoundsWhenTapped(Sounds.Animal.Frog).Tapped.TurnsOn(looksOut);
        Holder inside = pot.Root.AddContainer(0, -10, width: 110, reachAbove: 120).TakesOnly(SocketTagValues.CONSUME_FOOD).WithoutPreview()
            .Swallows();
        inside.HeldOver.TurnsOn(looksOut);
        inside.GivenByFinger.Puffs(Puff.Hearts, 0, -110);
        return pot;
    }

    private static (Piece Frog, Piece Lid) AddPotWithFrog(Piece look)
    {
        Piece frog = look.AddGroup("Frog", 0, -8);
        frog.Put(Icons.Frog).ScaledToHeight(50);
        look.Put(CopperPot).Scaled(0.9f);
        Piece lid = look.AddGroup("Lid", 0, -58);
        lid.Put(CopperPotLid).Scaled(0.9f);
        return (frog, lid);
    }
}
