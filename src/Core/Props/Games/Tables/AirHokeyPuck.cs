namespace Framework.Custom;

/// <summary>
/// The puck of an air hockey table. It flies away from a pusher that touches it. Bumpers at the long edges of the field push it back. At
/// each touch, it begins to sound like a sliding puck: the faster it is then, the louder.
/// </summary>
/// <remarks>The saved name of this type is misspelt.</remarks>
[Saved]
public class AirHokeyPuck : Behaviour
{
    // The puck knows what touches it by the names of objects. These two constants are named wrongly, but content uses them.
    public const string puckName = "pusherCollider";
    public const string pusherName = "SideEffector";

    private const string PUSHER_NAME = puckName; // of each pusher's collider
    private const string BUMPER_NAME_PART = pusherName; // of each bumper

    private const float HIT_IMPULSE = 2; // that a pusher gives to the puck once
    private const float BUMPER_FORCE = 1.2f; // for as long as the puck touches the bumper
    private const float SILENT_SPEED = 0.1f; // units a second
    private const float LOUDEST_SPEED = 2; // units a second

    public AudioClip[] audioClips = []; // for hits
    public AudioSource? hitAudioSource;
    public AudioSource? slideAudioSource;

    private Rigidbody2D _body = null!;

    protected override void WhenCreated() => _body = this.GetRequiredComponent<Rigidbody2D>();

    protected override void WhenTouched(Contact2D contact)
    {
        bool isPusher = contact.GameObject.Name.Equals(PUSHER_NAME, StringComparison.OrdinalIgnoreCase);
        if (isPusher)
        {
            _body.Velocity = Vector2.Zero;
            _body.AddForce(DirectionAwayFrom(contact) * HIT_IMPULSE, ForceMode2D.Impulse);
            PlayHitSound();
        }
        StartSlideSound();
    }

    protected override void WhenTouching(Contact2D contact)
    {
        bool isBumper = contact.GameObject.Name.Contains(BUMPER_NAME_PART, StringComparison.OrdinalIgnoreCase);
        if (isBumper) _body.AddForce(DirectionAwayFrom(contact) * BUMPER_FORCE);
    }

    public void PlaySlideSound() => slideAudioSource?.Play();

    public void StopSlideSound() => slideAudioSource?.Stop();

    private Vector2 DirectionAwayFrom(Contact2D contact) => (Transform.PositionXY - contact.Transform.PositionXY).Normalized();

    private void PlayHitSound()
    {
        if (hitAudioSource is null || audioClips.Length == 0) return;
        int choices = Math.Max(audioClips.Length - 1, 1); // the last clip is never played, unless it is the only one
        hitAudioSource.Clip = audioClips[Chance.Range(0, choices)];
        hitAudioSource.Play();
    }

    /// <summary>Makes the puck sound as loud as it is fast at this moment. It keeps this volume until it touches something again.</summary>
    private void StartSlideSound()
    {
        Vector2 velocity = Vector2.Abs(_body.Velocity);
        float speed = MathF.Max(velocity.X, velocity.Y); // near enough for a volume
        if (speed <= SILENT_SPEED)
        {
            StopSlideSound();
            return;
        }
        slideAudioSource?.Volume = Maths.InverseLerp(0, LOUDEST_SPEED, speed);
        PlaySlideSound();
    }
}
