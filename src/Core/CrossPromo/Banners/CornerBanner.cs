namespace Framework.Core;

/// <summary>A small frame in a corner, whose pictures change places with an animation and make it as large as they are.</summary>
public class CornerBanner : RotatingBanner
{
    // Or a large picture would cover the play button.
    private const float FOLLOWS = 10;
    private const float CLOSE_ENOUGH = 0.1f;
    private const float MOST_GROWTH = 2;

    [Saved] private Animator _animator = null!;
    [Saved] private Button _bufferOneButton = null!;
    [Saved] private Button _bufferTwoButton = null!;
    [Saved] private string _abTextureProperty = "corner_icon";
    [Saved] private AnimationEntry[] _entries = [];
    // Of a picture that leaves the frame as it is.
    [Saved] private float _defaultRezolutionWidth = 300;
    [Saved] private float _defaultRezolutionHeight = 300;
    [Saved] private RectTransform _rectToScale = null!;

    private int _activeAnimationEntry;
    private Vector2 _defaultSize;
    private Routine? _resizing;

    protected override string TextureProperty => _abTextureProperty;

    protected override string AnalyticsKey => "cornerbanner";

    protected override bool IsShowingGame => _entries[_activeAnimationEntry].Image.Texture != null;

    private string LocalTextureProperty => $"{_abTextureProperty}_{Platform.Current.Language}";

    public void SetParts(Animator animator, Button[] buttons, AnimationEntry[] entries, RectTransform frame)
    {
        _animator = animator;
        _bufferOneButton = buttons[0];
        _bufferTwoButton = buttons[1];
        _entries = entries;
        _rectToScale = frame;
    }

    protected override void Start()
    {
        _animator.GameObject.IsActiveSelf = false;
        _bufferOneButton.Clicked.AddListener(Clicked);
        _bufferTwoButton.Clicked.AddListener(Clicked);
        _defaultSize = _rectToScale.Size;
        base.Start();
        SetVisibleAnimated(false);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _bufferOneButton.OrNone()?.Clicked.RemoveListener(Clicked);
        _bufferTwoButton.OrNone()?.Clicked.RemoveListener(Clicked);
    }

    /// <summary>A picture for the player's language goes before the one for all.</summary>
    public bool GetIconTexture(GameInfo game, out string? key) =>
        game.TryGetAbTexture(LocalTextureProperty, out key, out _, out _) ||
        game.TryGetAbTexture(_abTextureProperty, out key, out _, out _);

    public void SetVisibleAnimated(bool visible) => _animator.SetBool(_isVisibleAnimatorKey, visible);

    protected override bool TryGetTexture(GameInfo game, out string? key) => GetIconTexture(game, out key);

    protected override bool ShouldShowGame(GameInfoReference reference, GameInfo info)
    {
        if (GetIconTexture(info, out _)) return base.ShouldShowGame(reference, info);
        Debug.LogWarning($"Game {info.PublicName} have no {_abTextureProperty} or {LocalTextureProperty}");
        return false;
    }

    // So the first round does not wait for the host.
    protected override async Task PrepareAsync(GamesGroup group, CancellationToken cancellation)
    {
        try
        {
            foreach (ResolvedGameInfo game in ShownGames.ToArray())
            {
                if (GetIconTexture(game.Info, out string? key)) await FileClient.GetFileAsync(new GetFileParameters(key!), cancellation);
            }
        }
        catch (InternetNotReachableException)
        {
            // Those that are here will do.
        }
    }

    protected override void SetShown(bool isShown)
    {
        if (!isShown) SetVisibleAnimated(false);
        _animator.GameObject.IsActiveSelf = isShown;
    }

    protected override void Show(Texture2D? texture)
    {
        SetVisibleAnimated(true);
        DisposeOldBannerData(destroyCurrent: false);
        ProgressEntry(texture);
        Vector2 scale = texture == null
            ? Vector2.One
            : new Vector2(texture.Width / _defaultRezolutionWidth, texture.Height / _defaultRezolutionHeight);
        float growth = Math.Max(scale.X, scale.Y);
        if (growth > MOST_GROWTH) scale *= MOST_GROWTH / growth;
        StopRoutine(_resizing); // two of them would pull against each other for ever
        _resizing = StartRoutine(IE_Resize(_defaultSize * scale));
    }

    protected override void DisposeOldBannerData(bool destroyCurrent)
    {
        foreach ((int index, AnimationEntry entry) in _entries.Index())
        {
            if (destroyCurrent || index != _activeAnimationEntry) entry.Image.Replace(null);
        }
    }

    private void ProgressEntry(Texture2D? texture)
    {
        _entries[_activeAnimationEntry].SetIsVisible(false);
        _activeAnimationEntry = (_activeAnimationEntry + 1) % _entries.Length;
        _entries[_activeAnimationEntry].Image.Replace(texture);
        _entries[_activeAnimationEntry].SetIsVisible(true);
    }

    private IEnumerator IE_Resize(Vector2 target)
    {
        while (Vector2.DistanceSquared(_rectToScale.Size, target) > CLOSE_ENOUGH)
        {
            _rectToScale.Size = Vector2.Lerp(_rectToScale.Size, target, Math.Clamp(Time.Delta * FOLLOWS, 0, 1));
            yield return null;
        }
    }

    /// <summary>A place for one picture.</summary>
    public class AnimationEntry
    {
        public Animator Animator = null!;
        public RawImage Image = null!;

        [Saved] private string _isVisibleAnimatorKey = "IsVisible";

        public void SetIsVisible(bool visible) => Animator.SetBool(_isVisibleAnimatorKey, visible);
    }
}
