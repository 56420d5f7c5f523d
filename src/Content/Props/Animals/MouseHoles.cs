using static Content.Pictures.Kitchen;

namespace Content.Animals;

/// <summary>A knock at its hole, and the mouse runs out to look for cheese.</summary>
public static class MouseHoles
{
    public static void AddMouseHole(this Stage room, float x)
    {
        Piece hole = room.Thing("Mouse hole", x, Board.FLOOR_LINE).Layers(MouseHole);
        Piece mouse = hole.Thing("Mouse", 2, 2);
        mouse.Put(Icons.Mouse).High(28).Mirrored();
        Switch outside = hole.Switch().Moves(mouse, 44, 30, seconds: 0.5f);
        hole.Pressed().Sounds(Sounds.Animal.Mouse).Wobbles(mouse).TurnsOn(outside)
            .After(0.6f).Sounds(Sounds.Food.Munch[0]).Puffs(Puff.Hearts, 50, 0).After(1).TurnsOff(outside);
    }
}
