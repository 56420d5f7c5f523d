namespace Framework.Core;

/// <summary>
/// The animation that is shown while the game starts. It goes on when the main scene is there, and lets that shine through until nothing of
/// the splash is left. For this, the main scene is not drawn on the screen but into a picture, which is a part of the splash.
/// </summary>
[Saved]
public class SplashAnimation : Behaviour
{
    private const int DEPTH_BITS = 16;

    [Saved, SavedId(0x9f09d365)] private TweenAnimation _completedAnimation = null!; // the splash ends with it
    [Saved] private RawImage _rawImage = null!; // shows the main scene

    private TweenAnimation[] _animations = [];
    private int _lastTweensRunning; // how many tweens of the last animation have not ended yet
    private RenderTexture? _renderTexture; // the picture of the main scene; null unless the splash is playing
    private Camera? _camera; // draws into that picture

    public event Action? FinishedAnimation;

    public bool IsPlaying => _renderTexture is not null;

    /// <param name="completedAnimation">The splash ends when this animation does.</param>
    /// <param name="rawImage">Shows the main scene.</param>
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
        // The main scene has a camera of its own.
        if (IsPlaying && Camera.Main != _camera) DrawIntoPicture(Camera.Main);
    }

    protected override void WhenDestroyed()
    {
        if (!IsPlaying) return;
        if (_camera != null) _camera.TargetTexture = null; // draws on the screen again
        _rawImage.Texture = null;
        Destroy(_renderTexture);
        _renderTexture = null;
    }

    public void Play()
    {
        if (IsPlaying) return;
        _renderTexture = new RenderTexture(Screen.Width, Screen.Height, DEPTH_BITS);
        _rawImage.Texture = _renderTexture;
        DrawIntoPicture(_camera);
        foreach (TweenAnimation animation in _animations) animation.Play();

        // Tweens that repeat are left out, because they may never end.
        List<Tween> lastTweens = [.. _completedAnimation.Tweens.Where(tween => tween.Loops == 1)];
        _lastTweensRunning = lastTweens.Count;
        foreach (Tween tween in lastTweens) tween.Completed += Tween_Completed;
        if (_lastTweensRunning == 0) Finish(); // the first room waits for the end of the splash
    }

    private void DrawIntoPicture(Camera? camera)
    {
        _camera = camera;
        if (camera != null) camera.TargetTexture = _renderTexture;
    }

    private void Tween_Completed()
    {
        _lastTweensRunning--;
        if (_lastTweensRunning == 0) Finish();
    }

    private void Finish()
    {
        DestroyNow(GameObject);
        FinishedAnimation?.Invoke();
    }
}
