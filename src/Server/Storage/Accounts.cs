using System.Security.Cryptography;

namespace Halvo.Server;

/// <summary>Who may log in. Tokens are stored as hashes only.</summary>
sealed class Accounts(Database database)
{
    /// <summary>Ids below are computer players.</summary>
    const long FirstId = 1001;

    const string Columns = "SELECT id, uuid, user_code, terms FROM account";

    public Account? Find(long id) => One($"{Columns} WHERE id = $1", id);
    public Account? ByUuid(string uuid) => One($"{Columns} WHERE uuid = $1", uuid);
    public Account? ByToken(string token) => token == "" ? null : One($"{Columns} WHERE token = $1", Secret.Hash(token));
    public Account? ByUserCode(string code) => One($"{Columns} WHERE user_code = $1", code);

    /// <summary>An older account on this device lets go of it; only a transfer brings it back.</summary>
    public Account Create(string uuid)
    {
        database.Run("UPDATE account SET uuid = NULL, token = NULL WHERE uuid = $1", uuid);
        var id = System.Math.Max(FirstId, database.Get<long>("SELECT max(id) + 1 FROM account"));
        database.Run("INSERT INTO account (id, uuid, user_code, terms) VALUES ($1, $2, $3, 0)", id, uuid, NewUserCode());
        return Find(id)!;
    }

    /// <returns>A new token; the older one ends.</returns>
    public string Renew(Account account)
    {
        var token = Secret.Text(48);
        database.Run("UPDATE account SET token = $1 WHERE id = $2", Secret.Hash(token), account.Id);
        return token;
    }

    public void AcceptTerms(Account account) => database.Run("UPDATE account SET terms = 1 WHERE id = $1", account.Id);

    string NewUserCode()
    {
        while (true)
        {
            var code = RandomNumberGenerator.GetInt32(100_000_000, 1_000_000_000).ToString();
            if (ByUserCode(code) == null) return code;
        }
    }

    Account? One(string sql, object value) =>
        database.List(sql, row => new Account(row.GetInt64(0), row.IsDBNull(1) ? null : row.GetString(1), row.GetString(2), row.GetInt64(3) != 0), value) is [var account] ? account : null;
}
