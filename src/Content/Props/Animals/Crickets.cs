namespace Content.Animals;

/// <summary>Crickets: at night they chirp now and then, louder the nearer the child is.</summary>
public static class Crickets
{
    public static void AddCrickets(this Backdrop scenery, float x, float y)
    {
        Piece hiding = scenery.Thing("Crickets", x, y);
        ActionRandomIntervalAudioPlay chirping = hiding.Add<ActionRandomIntervalAudioPlay>();
        chirping.audioClip = Sounds.Animal.Cricket;
        chirping.target = hiding.Transform;
        chirping.module.playSoundInterval = 2.5f;
        hiding.AtNight().Runs(chirping);
    }
}
