using System.Collections.Generic;
using System.Security.Cryptography;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Who may log in. Tokens are stored as hashes only.</summary>
sealed class Accounts(Database database, Meta meta)
{
    /// <summary>Ids below are computer players.</summary>
    public const long FirstId = 1001;

    const string LastId = "last_account";
    const string Columns = "SELECT id, uuid, user_code, terms FROM account";

    public Account? Find(long id) => One($"{Columns} WHERE id = $1", id);
    public Account? ByUuid(string uuid) => One($"{Columns} WHERE uuid = $1", uuid);
    public Account? ByToken(string token) => token == "" ? null : One($"{Columns} WHERE token = $1", Secret.Hash(token));
    public Account? ByUserCode(string code) => One($"{Columns} WHERE user_code = $1", code);

    public List<long> All() => database.List("SELECT id FROM account", row => row.GetInt64(0));

    /// <summary>An older account on this device lets go of it; only a transfer brings it back.</summary>
    public Account Create(string uuid)
    {
        database.Run("UPDATE account SET uuid = NULL, token = NULL WHERE uuid = $1", uuid);
        // Never again the number of somebody who is gone: others may still know it.
        var id = System.Math.Max(FirstId, System.Math.Max(meta.Long(LastId), database.Get<long>("SELECT max(id) FROM account")) + 1);
        meta.Set(LastId, id);
        database.Run("INSERT INTO account (id, uuid, user_code, terms) VALUES ($1, $2, $3, 0)", id, uuid, NewUserCode());
        return Find(id)!;
    }

    public void Rename(Account account, string uuid) => database.Run("UPDATE account SET uuid = $1 WHERE id = $2", uuid, account.Id);

    public void Remove(long id)
    {
        meta.Set(LastId, System.Math.Max(meta.Long(LastId), id));
        database.Run("DELETE FROM account WHERE id = $1", id);
    }

    /// <summary>Those whose document was lost.</summary>
    public List<long> WithoutPlayer() => database.List("SELECT id FROM account WHERE id NOT IN (SELECT id FROM player)", row => row.GetInt64(0));

    /// <summary>After all were removed: numbers begin anew.</summary>
    public void Forget() => meta.Set(LastId, 0);

    /// <returns>A new token; the older one ends.</returns>
    public string Renew(Account account)
    {
        var token = Secret.Text(48);
        database.Run("UPDATE account SET token = $1 WHERE id = $2", Secret.Hash(token), account.Id);
        return token;
    }

    public void AcceptTerms(Account account) => database.Run("UPDATE account SET terms = 1 WHERE id = $1", account.Id);

    /// <returns>A code that moves the account to another device, once. It is stored as a hash.</returns>
    public string NewTransferCode(long id)
    {
        var code = Secret.Text(12);
        database.Run("UPDATE account SET transfer_code = $1 WHERE id = $2", Secret.Hash(code), id);
        return code;
    }

    public bool IsCode(Account account, string code) => Has(account, "transfer_code", code);

    public bool IsUsedCode(Account account, string code) => Has(account, "used_code", code);

    public void UseCode(Account account) => database.Run("UPDATE account SET used_code = transfer_code, transfer_code = NULL WHERE id = $1", account.Id);

    public UserTransfer.SnsType? LinkOf(long id) =>
        database.Get<long>("SELECT social_type FROM account WHERE id = $1", id) is > 0 and var type ? (UserTransfer.SnsType)type : null;

    public Account? ByLink(UserTransfer.SnsType type, string token) =>
        One($"{Columns} WHERE social_token = $1", Secret.Hash($"{type}:{token}"));

    public void Link(long id, UserTransfer.SnsType type, string token)
    {
        var hash = Secret.Hash($"{type}:{token}");
        database.Run("UPDATE account SET social_type = NULL, social_token = NULL WHERE social_token = $1", hash);
        database.Run("UPDATE account SET social_type = $1, social_token = $2 WHERE id = $3", (int)type, hash, id);
    }

    /// <summary>To another device; what was played there lets go of it.</summary>
    public void Move(Account account, string uuid)
    {
        database.Run("UPDATE account SET uuid = NULL, token = NULL WHERE uuid = $1", uuid);
        database.Run("UPDATE account SET uuid = $1, token = NULL WHERE id = $2", uuid, account.Id);
    }

    bool Has(Account account, string column, string code) =>
        code != "" && database.Get<long>($"SELECT count(*) FROM account WHERE id = $1 AND {column} = $2", account.Id, Secret.Hash(code)) > 0;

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
