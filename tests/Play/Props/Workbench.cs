using Content;

namespace Play;

/// <summary>A small room with a wooden floor and only what is tried out there.</summary>
public class Workbench(Action<Stage> furnish) : Place
{
    public override float Width => 1366;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery) => scenery.AddFullWidthStrips(Pictures.LivingRoom.Wall, Pictures.LivingRoom.Floor);

    protected override void Furnish(Stage room) => furnish(room);
}
