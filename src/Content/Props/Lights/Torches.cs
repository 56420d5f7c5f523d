using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>A torch that shines for as long as it is carried.</summary>
public static class Torches
{
    public static void AddTorch(this Stage room, float x, float y)
    {
        Toy torch = room.Toy(TorchOff, Stuff.Plastic, x, y).Named("Torch").Says(Sounds.Switch.Button);
        Piece beam = torch.Look.Thing("Beam").Glowing().Layers(TorchBeam, TorchOn).Hidden();
        beam.Light(230, -20, size: 0.4f);
        torch.PickedUp.Shows(beam).Sounds(Sounds.Switch.On);
        torch.LetGo.Hides(beam);
    }
}
