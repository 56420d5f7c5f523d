using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>A torch that comes on when it is picked up, and shines until it is tapped, wherever it lies.</summary>
public static class Torches
{
    public static Toy New()
    {
        Toy torch = Toy.Loose(TorchOff, Stuff.Plastic).Named("Torch").Says(Sounds.Switch.Button);
        Piece beam = torch.Look.Thing("Beam").Glowing().Layers(TorchBeam, TorchOn).Hidden();
        beam.Light(230, -20, size: 0.4f);
        Switch shining = torch.Root.Switch().Shows(beam);
        torch.PickedUp.TurnsOn(shining);
        torch.Tapped.Flips(shining);
        return torch.Tagged( // it hangs with its lamp down
            new SocketHandlerTagData(Tags.Hook).With(Effect.Rotation, -90).With(Effect.Offset, -0.2f, -0.2f));
    }
}
