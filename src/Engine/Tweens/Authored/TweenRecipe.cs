namespace Engine;

/// <summary>Turns the fields of a <see cref="TweenAnimation"/> into the tween that they describe.</summary>
internal sealed class TweenRecipe(TweenAnimation fields)
{
    // A tween of no length would write its end value as it is made, before anybody has played it.
    private readonly float _seconds = MathF.Max(fields.Duration, float.Epsilon);
    private readonly float _delay = fields.Delay;

    private GameObject? Subject => fields.TargetIsSelf ? fields.GameObject : fields.TargetObject.OrNone();

    /// <summary>The tween; none, and a warning, when there is nothing for it to change.</summary>
    public Tween? Make()
    {
        if (fields.AnimationKind == TweenAnimationKind.None) return null;
        foreach (Component candidate in Candidates())
            if (MakeOn(candidate) is { } tween) return tween;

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

    private IEnumerable<Component> Candidates()
    {
        if (fields.TargetComponent != null) return [fields.TargetComponent];
        TweenTargetKind kind = fields.ForcedTargetKind == TweenTargetKind.Any ? fields.TargetKind : fields.ForcedTargetKind;
        return Subject?.GetComponents<Component>().Where(component => IsOfKind(component, kind)) ?? [];
    }

    private Tween? MakeOn(Component target) => (fields.AnimationKind, target) switch
    {
        (TweenAnimationKind.Color, ITinted tinted) => tinted.TweenColor(fields.EndColor, _seconds, _delay),
        (TweenAnimationKind.Fade, ITinted tinted) => tinted.TweenAlpha(fields.EndNumber, _seconds, _delay),
        (TweenAnimationKind.Fade, AudioSource source) => source.TweenVolume(fields.EndNumber, _seconds, _delay),
        (TweenAnimationKind.Text, Text text) => new TextTween(text, fields.EndText, ScrambleLetters(), _seconds, _delay).Launch(),
        (TweenAnimationKind.Size, SpriteRenderer sprite) => sprite.TweenSize(fields.EndVector2, _seconds, _delay),
        (TweenAnimationKind.Size, RectTransform rect) => rect.TweenSizeDelta(fields.EndVector2, _seconds, _delay),
        (TweenAnimationKind.CameraViewport, Camera camera) =>
            AnimatedProperties.Viewport.Tween(camera, AnimatedProperties.Pack(fields.EndRect), _seconds, _delay),
        (TweenAnimationKind.Move, RectTransform rect) when !fields.UsesEndTransform =>
            rect.TweenAnchoredPosition(fields.EndVector3.XY(), _seconds, _delay),
        (_, Transform transform) => MakeOn(transform, fields.EndVector3),
        _ => null,
    };

    private Tween? MakeOn(Transform target, Vector3 end)
    {
        var (vibrato, looseness, fadesOut) = (fields.OptionalInteger, fields.OptionalNumber, fields.SecondFlag);
        return fields.AnimationKind switch
        {
            TweenAnimationKind.Move when fields.UsesEndTransform =>
                fields.EndTransform == null ? null : target.TweenPosition(fields.EndTransform.Position, _seconds, _delay),
            TweenAnimationKind.Move => target.TweenPosition(end, _seconds, _delay),
            TweenAnimationKind.LocalMove => target.TweenLocalPosition(end, _seconds, _delay),
            TweenAnimationKind.Rotate => target.TweenRotation(end, _seconds, _delay, fields.RotateMode),
            TweenAnimationKind.LocalRotate => target.TweenLocalRotation(end, _seconds, _delay, fields.RotateMode),
            TweenAnimationKind.Scale when fields.FirstFlag => target.TweenScale(fields.EndNumber, _seconds, _delay),
            TweenAnimationKind.Scale => target.TweenScale(end, _seconds, _delay),
            TweenAnimationKind.PunchPosition => target.PunchPosition(end, _seconds, vibrato, looseness, _delay),
            TweenAnimationKind.PunchRotation => target.PunchRotation(end, _seconds, vibrato, looseness, _delay),
            TweenAnimationKind.PunchScale => target.PunchScale(end, _seconds, vibrato, looseness, _delay),
            TweenAnimationKind.ShakePosition => target.ShakePosition(end, _seconds, vibrato, looseness, fadesOut, _delay),
            TweenAnimationKind.ShakeRotation => target.ShakeRotation(end, _seconds, vibrato, looseness, fadesOut, _delay),
            TweenAnimationKind.ShakeScale => target.ShakeScale(end, _seconds, vibrato, looseness, fadesOut, _delay),
            _ => null,
        };
    }

    private string ScrambleLetters() => fields.ScrambleMode switch
    {
        ScrambleMode.Letters => "abcdefghijklmnopqrstuvwxyz",
        ScrambleMode.Digits => "0123456789",
        ScrambleMode.Custom => fields.OptionalText,
        _ => "",
    };
}
