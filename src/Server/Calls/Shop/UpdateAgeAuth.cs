using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The age range that a player declares holds for a year.</summary>
sealed class UpdateAgeAuth() : PostCall("shop/update_age_auth", refresh: true)
{
    public override object? Answer(Request request)
    {
        var age = (Shop.AgeAuthType)request.Input.Int("age_auth_type");
        if (!Enum.IsDefined(age)) throw Refusal.Malformed();
        (request.Player.Settings.AgeAuth, request.Player.Settings.AgeAuthExpiresAt) = (age, request.Now.AddYears(1));
        return null;
    }
}
