namespace Framework.Core;

// The types that the cache works with: the entries of its index, and the lock for a single file.
public sealed partial class FileCacheService
{
    /// <summary>The local copy of one file, as the index lists it. Its name on the disk is a random GUID.</summary>
    public class CacheEntry
    {
        internal const int FILE_BYTES = 16; // the length of a GUID
        internal const int NAME_LENGTH = 36; // characters of a GUID that is written in the next format
        internal const string NAME_FORMAT = "D";

        public string Key = ""; // the file's key on the host
        public string Hash = ""; // the hash that the host published for this version of the file
        public byte[] FileBytes = Guid.NewGuid().ToByteArray(); // the GUID in the copy's name

        [NotSaved] public long Length; // bytes

        public string FileName => new Guid(FileBytes).ToString(NAME_FORMAT);
    }

    /// <summary>The index of all copies, as it is written to the disk.</summary>
    public class CacheFile
    {
        public CacheEntry[] Entries = [];
    }

    /// <summary>
    /// The permission to read or change the copy of one file. There is only one at a time for each key. Disposing of it lets the next one
    /// who waits have it.
    /// </summary>
    public sealed class Handle(string key, Action<Handle> free) : IDisposable
    {
        private readonly TaskCompletionSource _freed = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private Action<Handle>? _free = free; // null after this was disposed of

        public string Key => key;

        /// <summary>Ends when this handle is disposed of.</summary>
        internal Task WhenFreed => _freed.Task;

        public void Dispose()
        {
            Action<Handle>? free = Interlocked.Exchange(ref _free, null);
            free?.Invoke(this);
            _freed.TrySetResult();
        }
    }
}
