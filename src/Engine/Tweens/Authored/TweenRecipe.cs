namespace Engine;

/// <summary>
/// Makes the tween that the fields of a <see cref="TweenAnimation"/> describe. It chooses the component to change and the end value; the
/// ease, the loops and the events are set by the animation itself.
/// </summary>
internal sealed class TweenRecipe(TweenAnimation fields)
{
    // A tween without a length writes its end value as soon as it is made. This one must wait until it is played, so it always has one.
    private const float SHORTEST_SECONDS = float.Epsilon;

    private readonly float _seconds = MathF.Max(fields.Duration, SHORTEST_SECONDS);
    private readonly float _delay = fields.Delay;

    /// <summary>Makes the tween, which is then running.</summary>
    /// <returns>Null, after a warning, if there is no component that it could change.</returns>
    public Tween? Make()
    {
        if (fields.AnimationKind == TweenAnimationKind.None) return null;
        foreach (Component candidate in FindCandidates())
        {
            if (MakeFor(candidate) is { } tween) return tween;
        }

        Log.Warning($"{fields.Name}: its {fields.AnimationKind} animation has nothing to change. Set its target.", fields);
        return null;
    }

    private static bool IsOfKind(Component component, TweenTargetKind kind) => kind switch
    {
        TweenTargetKind.Transform => component is Transform,
        TweenTargetKind.RectTransform => component is RectTransform,
        TweenTargetKind.SpriteRenderer => component is SpriteRenderer,
        TweenTargetKind.Graphic => component is Graphic,
        TweenTargetKind.AudioSource => component is AudioSource,
        TweenTargetKind.Camera => component is Camera,
        _ => true,
    };

    /// <summary>Returns the components that the tween may change, the first choice first.</summary>
    private IEnumerable<Component> FindCandidates()
    {
        if (fields.TargetComponent != null) return [fields.TargetComponent];

        GameObject? target = fields.TargetIsSelf ? fields.GameObject : fields.TargetObject.OrNone();
        if (target is null) return [];
        TweenTargetKind kind = fields.ForcedTargetKind == TweenTargetKind.Any ? fields.TargetKind : fields.ForcedTargetKind;
        return target.GetComponents<Component>().Where(component => IsOfKind(component, kind));
    }

    /// <summary>Makes the tween for a component. Returns null if the component has nothing that the animation changes.</summary>
    private Tween? MakeFor(Component target) => (fields.AnimationKind, target) switch
    {
        (TweenAnimationKind.Color, ITinted tinted) => tinted.TweenColor(fields.EndColor, _seconds, _delay),
        (TweenAnimationKind.Fade, ITinted tinted) => tinted.TweenAlpha(fields.EndNumber, _seconds, _delay),
        (TweenAnimationKind.Fade, AudioSource source) => source.TweenVolume(fields.EndNumber, _seconds, _delay),
        (TweenAnimationKind.Text, Text text) => new TextTween(text, fields.EndText, ScrambleLetters(), _seconds, _delay).Launch(),
        (TweenAnimationKind.Size, SpriteRenderer sprite) => sprite.TweenSize(fields.EndVector2, _seconds, _delay),
        (TweenAnimationKind.Size, RectTransform rect) => rect.TweenSizeDelta(fields.EndVector2, _seconds, _delay),
        (TweenAnimationKind.CameraViewport, Camera camera) =>
            AnimatedProperties.Viewport.StartTween(camera, AnimatedProperties.ToVector4(fields.EndRect), _seconds, _delay),

        // A part of the interface moves relative to its anchors. This must come before other transforms.
        (TweenAnimationKind.Move, RectTransform rect) when !fields.UsesEndTransform =>
            rect.TweenAnchoredPosition(fields.EndVector3.XY(), _seconds, _delay),
        (_, Transform transform) => MakeForTransform(transform),
        _ => null,
    };

    private Tween? MakeForTransform(Transform target)
    {
        Vector3 end = fields.EndVector3;
        int vibrato = fields.OptionalInteger;
        float elasticity = fields.OptionalNumber; // of a punch
        float randomness = fields.OptionalNumber; // of a shake
        bool scalesAllAxesAlike = fields.FirstFlag;
        bool fadesOut = fields.SecondFlag;
        return fields.AnimationKind switch
        {
            TweenAnimationKind.Move when fields.UsesEndTransform =>
                fields.EndTransform == null ? null : target.TweenPosition(fields.EndTransform.Position, _seconds, _delay),
            TweenAnimationKind.Move => target.TweenPosition(end, _seconds, _delay),
            TweenAnimationKind.LocalMove => target.TweenLocalPosition(end, _seconds, _delay),
            TweenAnimationKind.Rotate => target.TweenRotation(end, _seconds, _delay, fields.RotateMode),
            TweenAnimationKind.LocalRotate => target.TweenLocalRotation(end, _seconds, _delay, fields.RotateMode),
            TweenAnimationKind.Scale when scalesAllAxesAlike => target.TweenScale(fields.EndNumber, _seconds, _delay),
            TweenAnimationKind.Scale => target.TweenScale(end, _seconds, _delay),
            TweenAnimationKind.PunchPosition => target.PunchPosition(end, _seconds, vibrato, elasticity, _delay),
            TweenAnimationKind.PunchRotation => target.PunchRotation(end, _seconds, vibrato, elasticity, _delay),
            TweenAnimationKind.PunchScale => target.PunchScale(end, _seconds, vibrato, elasticity, _delay),
            TweenAnimationKind.ShakePosition => target.ShakePosition(end, _seconds, vibrato, randomness, fadesOut, _delay),
            TweenAnimationKind.ShakeRotation => target.ShakeRotation(end, _seconds, vibrato, randomness, fadesOut, _delay),
            TweenAnimationKind.ShakeScale => target.ShakeScale(end, _seconds, vibrato, randomness, fadesOut, _delay),
            _ => null,
        };
    }

    /// <summary>Returns the letters that flicker where a text is not yet typed. If there are none, nothing flickers.</summary>
    private string ScrambleLetters() => fields.ScrambleMode switch
    {
        ScrambleMode.Letters => "abcdefghijklmnopqrstuvwxyz",
        ScrambleMode.Digits => "0123456789",
        ScrambleMode.Custom => fields.OptionalText,
        _ => "",
    };
}
