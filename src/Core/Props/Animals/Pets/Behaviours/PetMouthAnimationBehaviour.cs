namespace Framework.Extensions.Pets;

/// <summary>Makes a pet chew: its mouth goes down and up.</summary>
public class PetMouthAnimationBehaviour(PetBase pet, GameObject? mouth) : PetBehaviour(pet), IPetAnimationBehaviour
{
    private readonly Vector2 _restingPosition = mouth.OrNone()?.Transform.LocalXY ?? default;
    private float _distance = -0.1f; // how far the mouth goes up, in the units of its parent; negative for down
    private float _seconds = 0.2f; // for one way
    private Tween? _chewing;

    public bool IsExecuting => _chewing is { IsPlaying: true };

    public void Start()
    {
        if (mouth == null) return;
        Stop(); // each chewing has to begin at the resting position, or the mouth would sink lower and lower
        _chewing = mouth.Transform.TweenLocalY(_restingPosition.Y + _distance, _seconds).Looping(Tween.ENDLESS, LoopKind.BackAndForth);
    }

    public void Start(float moveBy, float moveDuration)
    {
        _distance = moveBy;
        _seconds = moveDuration;
        Start();
    }

    public void Stop()
    {
        if (_chewing is null) return;
        _chewing.Kill();
        _chewing = null;
        mouth.OrNone()?.Transform.LocalPosition = _restingPosition.WithZ(0);
    }
}
