using System.Globalization;
using System.Security.Cryptography;

namespace Kelvo.Service.Accounts;

/// <summary>Keeps a password as "rounds:salt:hash", slow enough that guessing does not pay.</summary>
static class PasswordHash
{
    const int Rounds = 600_000;
    const int SaltBytes = 16;
    const int HashBytes = 32;

    // Compared when there is no stored password, so that an unknown address takes as long as a wrong password.
    static readonly string nobody = Write(Rounds, new byte[SaltBytes], new byte[HashBytes]);

    public static string Make(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltBytes);
        return Write(Rounds, salt, Derive(password, salt, Rounds));
    }

    public static bool Matches(string password, string? stored)
    {
        var parts = (stored ?? nobody).Split(':');
        var rounds = int.Parse(parts[0], CultureInfo.InvariantCulture);
        var hash = Derive(password, Convert.FromHexString(parts[1]), rounds);
        return CryptographicOperations.FixedTimeEquals(hash, Convert.FromHexString(parts[2]));
    }

    static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA256, HashBytes);

    static string Write(int rounds, byte[] salt, byte[] hash) =>
        FormattableString.Invariant($"{rounds}:{Convert.ToHexString(salt)}:{Convert.ToHexString(hash)}");
}
