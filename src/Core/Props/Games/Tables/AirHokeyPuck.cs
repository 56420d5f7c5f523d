namespace Framework.Custom;

/// <summary>
/// A puck that flies from the pusher that hits it, and slides with a sound as loud as it is quick. It knows pushers and bumpers by
/// the names of their objects.
/// </summary>
[Saved]
public class AirHokeyPuck : Behaviour
{
    public const string puckName = "pusherCollider"; // the whole name of whatever knocks it away
    public const string pusherName = "SideEffector"; // part of the name of a bumper, which pushes it back into the field

    private const float force = 2;
    private const float selfAppliedForce = 1.2f;
    private const float STILL = 0.1f; // units a second
    private const float LOUDEST_SPEED = 2; // units a second

    public AudioClip[] audioClips = [];
    public AudioSource? hitAudioSource;
    public AudioSource? slideAudioSource;

    private Rigidbody2D _body = null!;

    protected override void WhenCreated() => _body = this.GetRequiredComponent<Rigidbody2D>();

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.GameObject.Name.Equals(puckName, StringComparison.OrdinalIgnoreCase))
        {
            _body.Velocity = Vector2.Zero;
            _body.AddForce(AwayFrom(contact) * force, ForceMode2D.Impulse);
            PlayHitSound();
        }
        UpdateSlideSound();
    }

    protected override void WhenTouching(Contact2D contact)
    {
        if (contact.GameObject.Name.Contains(pusherName, StringComparison.OrdinalIgnoreCase))
            _body.AddForce(AwayFrom(contact) * selfAppliedForce);
    }

    public void PlaySlideSound() => slideAudioSource?.Play();

    public void StopSlideSound() => slideAudioSource?.Stop();

    private Vector2 AwayFrom(Contact2D contact) => (Transform.PositionXY - contact.Transform.PositionXY).Normalized();

    // The last clip is never drawn, unless it is the only one.
    private void PlayHitSound()
    {
        if (hitAudioSource is null || audioClips.Length == 0) return;
        hitAudioSource.Clip = audioClips[Chance.Range(0, Math.Max(audioClips.Length - 1, 1))];
        hitAudioSource.Play();
    }

    private void UpdateSlideSound()
    {
        Vector2 velocity = Vector2.Abs(_body.Velocity);
        float speed = MathF.Max(velocity.X, velocity.Y);
        if (speed <= STILL)
        {
            StopSlideSound();
            return;
        }
        slideAudioSource?.Volume = Maths.InverseLerp(0, LOUDEST_SPEED, speed);
        PlaySlideSound();
    }
}
