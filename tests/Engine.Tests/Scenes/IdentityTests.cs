using System.Security.Cryptography;
using System.Text;

namespace Engine.Tests;

public class IdentityTests
{
    [Fact]
    public void A_names_identity_is_the_start_of_its_hash_however_long_it_is()
    {
        foreach (int letters in new int[] { 0, 3, 55, 56, 63, 64, 119, 120, 300 })
        {
            string name = new('ü', letters / 2);
            if (letters % 2 == 1) name += "x";
            Guid expected = new(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 16));
            Assert.Equal(expected, CrossSceneIdentifier.IdentityOf(name));
        }
    }
}
