namespace Framework.Core;

/// <summary>The rain, or the snow: copies of one strip side by side along a room's top, kept from room to room.</summary>
internal sealed class WeatherStrips(GameObject? template, ManagerRunner runner)
{
    private const float PARTICLE_SYSTEM_MAIN_MODULE_LIFE_TIME_MULTIPLIER = 1.2f; // seconds for each unit of height

    private readonly List<EnvironmentParticles> _strips = [];
    private Routine? _fade; // one at a time: a fade-out that went on would end the shower that follows it

    public IReadOnlyList<EnvironmentParticles> Strips => _strips;

    public void LayOut(Room room, Transform? parent)
    {
        if (template == null) return;
        float width = template.GetRequiredComponent<ParticleSystem>().Shape.Scale.X;
        int needed = width > 0 ? (int)MathF.Ceiling((room.RightLimit - room.LeftLimit) / width) : 0;
        for (int number = 0; _strips.Count < needed; number++)
        {
            GameObject copy = Object.Clone(template, parent);
            copy.Name += number;
            _strips.Add(copy.GetRequiredComponent<EnvironmentParticles>());
        }

        foreach ((int i, EnvironmentParticles strip) in _strips.Index())
        {
            float middle = width * (i + 0.5f);
            float x = room.LeftLimit + middle;
            strip.GameObject.IsActiveSelf = i < needed && !room.IsSheltered(x);
            if (i >= needed) continue;
            strip.Transform.LocalPosition = new Vector3(middle, 0, 0);
            strip.Stop();
            strip.SetLifetime(room.UpperLimit * PARTICLE_SYSTEM_MAIN_MODULE_LIFE_TIME_MULTIPLIER);
        }
    }

    public void FadeIn(float seconds) => runner.Restart(ref _fade, IE_Fade(seconds, isFadingOut: false));

    public void FadeOut(float seconds) => runner.Restart(ref _fade, IE_Fade(seconds, isFadingOut: true));

    // Only how transparent it is changes; the colours stay those of the first.
    private static Gradient Blend(Gradient from, Gradient to, float t)
    {
        IEnumerable<float> times = from.AlphaKeys.Concat(to.AlphaKeys).Select(key => key.Time).Distinct();
        return new Gradient(from.ColorKeys, [.. times.Select(KeyAt)]);

        GradientAlphaKey KeyAt(float time) => new(Maths.Lerp(from.Evaluate(time).A, to.Evaluate(time).A, t), time);
    }

    private IEnumerator IE_Fade(float seconds, bool isFadingOut)
    {
        if (_strips is not [var first, ..]) yield break;
        Gradient shown = first.originalGradient;
        Gradient faded = first.fadeOutGradient;

        if (!isFadingOut) _strips.ForEach(strip => strip.Play());
        yield return Progress.Over(seconds, share =>
        {
            Gradient blend = isFadingOut ? Blend(shown, faded, share) : Blend(faded, shown, share);
            foreach (EnvironmentParticles strip in _strips) strip.SetColorOverLife(blend);
        });
        if (!isFadingOut) yield break;
        foreach (EnvironmentParticles strip in _strips)
        {
            strip.Stop();
            strip.Clear();
        }
    }
}
