using System.Globalization;

namespace Framework.Custom;

/// <summary>What lies over the fishing game: the time, the points and the best ones, and which fish count twice.</summary>
public class CorvelleMGCanvasManager : Behaviour
{
    private const float BAR_GROWS_IN = 0.5f; // seconds
    private const float SOUND_FADES_IN = 3; // seconds

    public Transform scoreTransform = null!;
    public Transform highScoreTransform = null!;
    public Transform progressBarTransform = null!; // its parent is squeezed
    public Transform fishes = null!; // a child for each kind, whose first child is its check mark
    public Button exitButton = null!;
    public Transform playAgainPanelTrans = null!;
    public Vector2 progressBarYScale = new(-0.35f, -0.13f); // in a round, and before the first
    public AudioClip? fishCheckedSound;
    public AudioClip? trashCaughtSound;
    public AudioSource? shipExtAudioSource; // falls silent while the basket is up
    public GameObject? doubled; // flashes up when a fish counts twice
    public GameObject[] stars = []; // on the panel
    public int[] starScores = []; // the points for each

    private readonly List<Transform> _notDrawn = [];
    private int maxTime; // seconds
    private Text _score = null!;
    private Text _highScore = null!;
    private Text _finalScore = null!;
    private Image _bar = null!;
    private Routine? _countdown;
    private float _shipVolume;

    /// <summary>The part of the round that is left, from 1 to 0.</summary>
    public float TimeLeft { get => _bar.FillAmount; set => _bar.FillAmount = value; }

    public bool IsPanelShown => playAgainPanelTrans.GameObject.IsActiveSelf;

    protected override void WhenCreated()
    {
        _score = scoreTransform.GetRequiredComponent<Text>();
        _highScore = highScoreTransform.GetRequiredComponent<Text>();
        _finalScore = playAgainPanelTrans.GetComponentBelow<Text>(includeInactive: true)!;
        _bar = progressBarTransform.GetRequiredComponent<Image>();
        _shipVolume = shipExtAudioSource.OrNone()?.Volume ?? 0;
    }

    protected override void Start()
    {
        Transform squeezed = progressBarTransform.Parent!;
        squeezed.LocalScale = squeezed.LocalScale with { Y = progressBarYScale.Y };
    }

    public void SetScore(int score) => _score.Value = _finalScore.Value = score.ToString(CultureInfo.InvariantCulture);

    public void SetHighScore(int highScore) => _highScore.Value = highScore.ToString(CultureInfo.InvariantCulture);

    /// <summary>What a catch is worth. A fish that is on the list counts twice, once a round.</summary>
    public int CalculateScore(CorvelleMGWaterItem item)
    {
        if (item.IsRubbish)
        {
            SoundManager.GetSoundManager()?.Play(trashCaughtSound);
            return item.scoreValue;
        }
        if (!FishIsChecked(item.fishIdentifier)) return item.scoreValue;

        SoundManager.GetSoundManager()?.Play(fishCheckedSound);
        doubled.OrNone()?.IsActiveSelf = false;
        doubled.OrNone()?.IsActiveSelf = true;
        return 2 * item.scoreValue;
    }

    /// <summary>Ticks a kind off the list; false if it is not on it, or was ticked off before.</summary>
    public bool FishIsChecked(int fishIdentifier)
    {
        Transform fish = fishes.GetChild(fishIdentifier);
        if (!fish.GameObject.IsActiveSelf || CheckMarkOf(fish).IsActiveSelf) return false;
        return CheckMarkOf(fish).IsActiveSelf = true;
    }

    public bool IsEverythingChecked()
    {
        foreach (Transform fish in fishes.Children)
        {
            if (fish.GameObject.IsActiveSelf && !CheckMarkOf(fish).IsActiveSelf) return false;
        }
        return true;
    }

    /// <summary>Draws a new list of so many kinds.</summary>
    public void ResetFishBar(int fishCount)
    {
        _notDrawn.Clear();
        foreach (Transform fish in fishes.Children)
        {
            fish.GameObject.IsActiveSelf = CheckMarkOf(fish).IsActiveSelf = false;
            _notDrawn.Add(fish);
        }
        for (int drawn = 0; drawn < fishCount; drawn++)
        {
            int next = Chance.Range(0, _notDrawn.Count);
            _notDrawn[next].GameObject.IsActiveSelf = true;
            _notDrawn.RemoveAt(next);
        }
    }

    public void StartTimer(int seconds)
    {
        MoveProgressBar(moveUp: true);
        maxTime = seconds;
        Restart(ref _countdown, IE_CountDown());
    }

    public void StopTimer() => StopRoutine(_countdown);

    /// <summary>Shows the bar at its full height, or flat.</summary>
    public void MoveProgressBar(bool moveUp) => progressBarTransform.Parent!
        .TweenScaleY(moveUp ? progressBarYScale.X : progressBarYScale.Y, BAR_GROWS_IN).Eased(Ease.InOutSine);

    public void FadeAmbientSound(bool fadeIn) => shipExtAudioSource.OrNone()?.TweenVolume(fadeIn ? _shipVolume : 0, SOUND_FADES_IN);

    /// <summary>The end of a round: the points, a star for every so many, and the button for another round.</summary>
    public void ShowPanel(int score)
    {
        foreach ((int index, GameObject star) in stars.Index()) star.IsActiveSelf = score >= starScores[index];
        playAgainPanelTrans.GameObject.IsActiveSelf = true;
    }

    public void HidePanel() => playAgainPanelTrans.GameObject.IsActiveSelf = false;

    private static GameObject CheckMarkOf(Transform fish) => fish.GetChild(0).GameObject;

    private IEnumerator IE_CountDown()
    {
        while (TimeLeft > 0)
        {
            TimeLeft -= Time.Delta / maxTime;
            yield return null;
        }
    }
}
