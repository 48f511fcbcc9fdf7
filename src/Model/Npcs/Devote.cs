/*
 * Stages of a bond boost, numbered from 1; 0 has no name.
 */
namespace Halvo.Models.Data;

public static class Devote
{
    public enum BondBoostStatus { Prepare = 1, OnBoost = 2, Waiting = 3, OutOfTerm = 4 }
}
