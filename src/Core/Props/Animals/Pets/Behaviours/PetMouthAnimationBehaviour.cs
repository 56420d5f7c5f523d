namespace Framework.Extensions.Pets;

/// <summary>Lets a pet's mouth go up and down, as when it chews.</summary>
public class PetMouthAnimationBehaviour(PetBase pet, GameObject? mouth) : PetBehaviour(pet), IPetAnimationBehaviour
{
    private readonly Vector2 _initialLocalPosition = mouth.OrNone()?.Transform.LocalXY ?? default;
    // In the mouth's own units; seconds.
    private float _moveBy = -0.1f;
    private float _moveDuration = 0.2f;
    private Tween? _tweener;

    public bool IsExecuting => _tweener is { IsPlaying: true };

    public void Start()
    {
        if (mouth == null) return;
        Stop(); // or it would sink with every start
        _tweener = mouth.Transform.TweenLocalY(_initialLocalPosition.Y + _moveBy, _moveDuration)
            .Looping(Tween.ENDLESS, LoopKind.BackAndForth);
    }

    public void Start(float moveBy, float moveDuration)
    {
        _moveBy = moveBy;
        _moveDuration = moveDuration;
        Start();
    }

    public void Stop()
    {
        if (_tweener is null) return;
        _tweener.Kill();
        _tweener = null;
        mouth.OrNone()?.Transform.LocalPosition = _initialLocalPosition.WithZ(0);
    }
}
