using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A bed so comfortable that whoever sleeps in it snores now and then, loud and long.</summary>
[Saved]
public class CharactersSnoring : Prop
{
    private const float WAKES_AFTER = 0.3f; // seconds
    private const float SNORES_FOR = 5; // seconds
    private const float RESTS_FOR = 5; // seconds

    public AudioClip? adultMaleClip;
    public AudioClip? malesClip; // teenagers and children
    public AudioClip? femalesClip; // all but babies
    public AudioClip? babyClip;

    private AudioController? _adultMale;
    private AudioController? _males;
    private AudioController? _females;
    private AudioController? _baby;
    private Routine? _cycle;

    private CharacterController? Sleeper => GetComponentBelow<CharacterController>();

    protected override void Start() => StartRoutine(IE_SetUp());

    private IEnumerator IE_SetUp()
    {
        yield return Wait.Seconds(WAKES_AFTER);
        _adultMale = this.AllocateLoop(adultMaleClip);
        _males = this.AllocateLoop(malesClip);
        _females = this.AllocateLoop(femalesClip);
        _baby = this.AllocateLoop(babyClip);
        Socket? socket = GetComponent<Socket>();
        WhenReceived(socket, _ => Receive());
        WhenRemoved(socket, _ => Remove());
        Receive(); // who was left asleep snores on
    }

    private void Receive()
    {
        if (Sleeper is not null) Restart(ref _cycle, IE_Snore());
    }

    private void Remove()
    {
        StopRoutine(_cycle);
        Silence();
    }

    private IEnumerator IE_Snore()
    {
        while (true)
        {
            if (Chance.Range(0, 2) == 1)
            {
                SnoreOf(Sleeper)?.Play();
                yield return Wait.Seconds(SNORES_FOR);
            }
            Silence();
            yield return Wait.Seconds(RESTS_FOR);
        }
    }

    private AudioController? SnoreOf(CharacterController? sleeper) => (sleeper?.age, sleeper?.gender) switch
    {
        (null, _) => null,
        (CharacterAge.Baby, _) => _baby,
        (_, CharacterGender.Female) => _females,
        (CharacterAge.Adult, _) => _adultMale,
        _ => _males,
    };

    private void Silence()
    {
        foreach (AudioController? voice in (ReadOnlySpan<AudioController?>)[_adultMale, _males, _females, _baby])
            voice.OrNone()?.Stop();
    }
}
