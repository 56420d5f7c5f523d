namespace Content.Animals;

/// <summary>Crickets that nobody sees. At night, they chirp now and then, and are louder the nearer the child is.</summary>
public static class Crickets
{
    public static void AddCrickets(this Backdrop scenery, float x, float y)
    {
        Piece crickets = scenery.AddGroup("Crickets", x, y);
        ActionRandomIntervalAudioPlay chirping = crickets.Add<ActionRandomIntervalAudioPlay>();
        chirping.audioClip = Sounds.Animal.Cricket;
        chirping.target = crickets.Transform;
        chirping.module.playSoundInterval = 2.5f; // seconds
        crickets.AtNight().Runs(chirping);
    }
}
