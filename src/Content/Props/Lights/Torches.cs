using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>A torch that comes on when it is picked up, and shines until it is tapped, wherever it lies.</summary>
public static class Torches
{
    public static void AddTorch(this Stage room, float x, float y)
    {
        Toy torch = room.Toy(TorchOff, Stuff.Plastic, x, y).Named("Torch").Says(Sounds.Switch.Button);
        Piece beam = torch.Look.Thing("Beam").Glowing().Layers(TorchBeam, TorchOn).Hidden();
        beam.Light(230, -20, size: 0.4f);
        Switch shining = torch.Root.Switch().Shows(beam);
        torch.PickedUp.TurnsOn(shining);
        torch.Tapped.Flips(shining);
    }
}
