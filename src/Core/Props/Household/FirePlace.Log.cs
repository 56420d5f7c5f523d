namespace Framework.Custom;

public partial class FirePlace
{
    /// <summary>One burning log, and how long it has left, also while the fire is out.</summary>
    [Saved]
    public class Log
    {
        public Draggable draggable = null!;
        public float startTime; // game time
        public float remainingTime = 30;
        public FirePlace firePlace = null!;

        private Routine? _burning;

        public Log() { }

        public Log(Draggable draggable, FirePlace firePlace)
        {
            this.draggable = draggable;
            this.firePlace = firePlace;
            remainingTime = firePlace.destroyDelayTime;
            StartBurning();
        }

        public void StartBurning()
        {
            StopBurning();
            _burning = firePlace.StartRoutine(IE_Burn());
        }

        public void StopBurning()
        {
            NoteWhatIsLeft();
            firePlace.StopRoutine(_burning);
            _burning = null;
        }

        /// <summary>For a save. After a pause of the game, it burns on.</summary>
        public void NoteWhatIsLeft()
        {
            if (_burning is null) return;
            remainingTime -= Time.Now - startTime;
            startTime = Time.Now;
        }

        private IEnumerator IE_Burn()
        {
            startTime = Time.Now;
            yield return Wait.Seconds(remainingTime);
            _burning = null;
            firePlace.RemoveLogFromList(this); // first: leaving the hearth, it is not to count as taken out
            if (firePlace.workingWhenFull) firePlace.GoOut();
            draggable.DestroyMe(scaleDown: false);
        }
    }
}
