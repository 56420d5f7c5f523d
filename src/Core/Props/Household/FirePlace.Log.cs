namespace Framework.Custom;

public partial class FirePlace
{
    /// <summary>A log that has begun to burn. While the fire is out, the log keeps the time that it has left.</summary>
    [Saved]
    public class Log
    {
        public Draggable draggable = null!; // the piece of wood
        public float startTime; // the game time in seconds for which remainingTime was true
        public float remainingTime = 30; // seconds that the log could burn at startTime
        public FirePlace firePlace = null!;

        private Routine? _burning; // null while the fire is out

        /// <summary>Makes an empty record, which a load fills.</summary>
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
            StopBurning(); // brings remainingTime up to date if the log burns already
            _burning = firePlace.StartRoutine(IE_Burn());
        }

        public void StopBurning()
        {
            UpdateRemainingTime();
            firePlace.StopRoutine(_burning);
            _burning = null;
        }

        /// <summary>Brings <see cref="remainingTime"/> up to date, as before a save. The log burns on.</summary>
        public void UpdateRemainingTime()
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
            firePlace.RemoveLogFromList(this); // before it leaves the fireplace, which would otherwise believe that a finger took it
            if (firePlace.workingWhenFull) firePlace.GoOut(); // this kind burns only with all its logs
            draggable.DestroyMe(scaleDown: false);
        }
    }
}
