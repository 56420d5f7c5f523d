namespace Framework.Core;

/// <summary>The little show at the start. It plays on over the main scene, which it takes in, and then goes.</summary>
[Saved]
public class SplashAnimation : Behaviour
{
    private const int DEPTH_BITS = 16;

    [Saved, SavedId(0x9f09d365)] private TweenAnimation _completedAnimation = null!;
    [Saved] private RawImage _rawImage = null!;

    private TweenAnimation[] _animations = [];
    private int _count; // of the tweens that end it and still run
    private RenderTexture? _renderTexture;
    private Camera? _camera;

    public event Action? FinishedAnimation;

    public bool IsPlaying => _renderTexture is not null;

    /// <summary>Says whose tweens end the splash, and where the scene behind it is shown.</summary>
    public void SetParts(TweenAnimation completedAnimation, RawImage rawImage)
    {
        _completedAnimation = completedAnimation;
        _rawImage = rawImage;
    }

    protected override void WhenCreated()
    {
        _camera = Camera.Main;
        _animations = [.. GetComponentsBelow<TweenAnimation>(includeInactive: true)];
        foreach (TweenAnimation animation in _animations) animation.AutoPlay = false;
    }

    protected override void Update(float seconds)
    {
        if (IsPlaying && Camera.Main != _camera) TakeIn(Camera.Main);
    }

    protected override void WhenDestroyed()
    {
        if (!IsPlaying) return;
        if (_camera != null) _camera.TargetTexture = null;
        _rawImage.Texture = null;
        Destroy(_renderTexture);
        _renderTexture = null;
    }

    public void Play()
    {
        if (IsPlaying) return;
        _rawImage.Texture = _renderTexture = new RenderTexture(Screen.Width, Screen.Height, DEPTH_BITS);
        TakeIn(_camera);
        foreach (TweenAnimation animation in _animations) animation.Play();

        List<Tween> last = [.. _completedAnimation.Tweens.Where(tween => tween.Loops == 1)];
        _count = last.Count;
        foreach (Tween tween in last) tween.Completed += Tween_Completed;
        if (_count == 0) Finish(); // or the first room would wait for ever
    }

    private void TakeIn(Camera? camera)
    {
        _camera = camera;
        if (camera != null) camera.TargetTexture = _renderTexture;
    }

    private void Tween_Completed()
    {
        if (--_count == 0) Finish();
    }

    private void Finish()
    {
        DestroyNow(GameObject);
        FinishedAnimation?.Invoke();
    }
}
