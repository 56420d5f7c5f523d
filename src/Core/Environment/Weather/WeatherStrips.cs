namespace Framework.Core;

/// <summary>
/// The rain or the snow in a room. It consists of strips side by side along the upper edge of the room. They are all alike, and are kept
/// for later rooms.
/// </summary>
/// <param name="template">The strip that is copied.</param>
/// <param name="runner">Runs the fading.</param>
internal sealed class WeatherStrips(GameObject? template, ManagerRunner runner)
{
    private const float LIFETIME_FOR_HEIGHT = 1.2f; // seconds that a drop lives, for each unit of the room's height

    private readonly List<EnvironmentParticles> _strips = [];

    // Fading in and fading out share one routine, so that each stops the other. A fade-out that went on would end rain that has begun
    // again.
    private Routine? _fade;

    public IReadOnlyList<EnvironmentParticles> Strips => _strips;

    /// <summary>Covers the width of a room with strips, but leaves out those above a roof.</summary>
    /// <param name="parent">The parent of the strips. The caller keeps it at the upper left corner of the room.</param>
    public void LayOut(Room room, Transform? parent)
    {
        if (template == null) return;
        float stripWidth = template.GetRequiredComponent<ParticleSystem>().Shape.Scale.X;
        float roomWidth = room.RightLimit - room.LeftLimit;
        int needed = stripWidth > 0 ? (int)MathF.Ceiling(roomWidth / stripWidth) : 0;
        AddStrips(needed, parent);

        for (int i = 0; i < _strips.Count; i++)
        {
            EnvironmentParticles strip = _strips[i];
            float middle = stripWidth * (i + 0.5f); // from the left end of the room
            strip.GameObject.IsActiveSelf = i < needed && !room.IsSheltered(room.LeftLimit + middle);
            if (i >= needed) continue;
            strip.Transform.LocalPosition = new Vector3(middle, 0, 0);
            strip.Stop();
            strip.SetLifetime(room.UpperLimit * LIFETIME_FOR_HEIGHT); // a room's lower edge is at 0
        }
    }

    public void FadeIn(float seconds) => runner.Restart(ref _fade, IE_FadeIn(seconds));

    public void FadeOut(float seconds) => runner.Restart(ref _fade, IE_FadeOut(seconds));

    /// <summary>Returns a gradient that is as transparent as a mix of two. It has the colours of the first.</summary>
    /// <param name="share">The share of the second gradient, from 0 to 1.</param>
    private static Gradient MixAlpha(Gradient first, Gradient second, float share)
    {
        // Each gradient may change its alpha at other times. So the mix needs a key at all times at which either of them has one.
        IEnumerable<float> times = first.AlphaKeys.Concat(second.AlphaKeys).Select(key => key.Time).Distinct();
        return new Gradient(first.ColorKeys, [.. times.Select(CreateKey)]);

        GradientAlphaKey CreateKey(float time) => new(Maths.Lerp(first.Evaluate(time).A, second.Evaluate(time).A, share), time);
    }

    private void AddStrips(int needed, Transform? parent)
    {
        for (int number = 0; _strips.Count < needed; number++)
        {
            GameObject copy = Object.Clone(template!, parent);
            copy.Name += number;
            _strips.Add(copy.GetRequiredComponent<EnvironmentParticles>());
        }
    }

    private IEnumerator IE_FadeIn(float seconds)
    {
        if (_strips.Count == 0) yield break;
        Gradient shown = _strips[0].originalGradient;
        Gradient faded = _strips[0].fadeOutGradient;
        foreach (EnvironmentParticles strip in _strips) strip.Play();
        yield return Progress.Over(seconds, progress => SetColors(MixAlpha(faded, shown, progress)));
    }

    private IEnumerator IE_FadeOut(float seconds)
    {
        if (_strips.Count == 0) yield break;
        Gradient shown = _strips[0].originalGradient;
        Gradient faded = _strips[0].fadeOutGradient;
        yield return Progress.Over(seconds, progress => SetColors(MixAlpha(shown, faded, progress)));
        foreach (EnvironmentParticles strip in _strips)
        {
            strip.Stop();
            strip.Clear();
        }
    }

    private void SetColors(Gradient overLife)
    {
        foreach (EnvironmentParticles strip in _strips) strip.SetColorOverLife(overLife);
    }
}
